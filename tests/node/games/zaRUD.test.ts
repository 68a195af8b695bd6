import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { input, runFor, STEP_MS } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zaRUD/content/figures.ts';
import content from '../../../src/games/zaRUD/content/zaRUD.ts';
import '../../../src/games/zaRUD/launch.ts';
import { LandGuide } from '../../../src/games/zaRUD/LandGuide.ts';
import { petAtWeight } from '../../../src/games/zaRUD/pets.ts';
import { Coin, PetFollower } from '../../../src/games/zaRUD/ui/GameZaRUD.gen.ts';
import { ZaRudEventTag } from '../../../src/games/zaRUD/ZaRudEventTag.ts';
import { ZaRudGameWnd } from '../../../src/games/zaRUD/ZaRudGameWnd.ts';
import { game, landMap, monster, role, stand, steer, strike } from './zaRUDHero.ts';

const [W, D, J] = [87, 68, 74];
const PIXELS_A_STEP = 5;

beforeEach(() => startGame('ZaRUD', content, ...figures));

const save = () => GameData.inst;
const life = () => role().m_hpBar;
const told = () => game().m_gameUI.m_hint.text;

/** Moves the player to the first monster of a kind. */
function meet(id: number) {
  const foe = monster(id);
  role().moveTo(foe.x + 20, foe.y + 20);
  return foe;
}

// ---- The first minutes

test('a newcomer fells apples, grows, hatches his first pet for nothing, and takes it along', () => {
  input.keyDown(D);
  input.keyDown(J);
  runFor(1200);
  input.keyUp(D);
  runFor(55_000);
  input.keyUp(J);
  expect(save().zaRUDLevel).toBe(2);
  expect(told()).toContain('免费的蛋');
  role().moveTo(900, 800);
  click('ZaRudGameWnd/handBtn');
  click('KnockEggWnd/freeBtn');
  click('ZaRudPetGotWnd/okBtn');
  click('KnockEggWnd/closeBtn');
  const [pet] = save().getZaRUDPetIds();
  click('ZaRudGameWnd/petBagBtn');
  click(`PetBagWnd/bagList/pet_${pet}`);
  click('PetBagWnd/carryBtn');
  click('PetBagWnd/closeBtn');
  expect([save().getZaRUDEqPetIds(), save().getZaRUDPetIds(), save().zaRUDEggNum]).toEqual([[pet], [], 1]);
});

test("pets follow in each other's steps; those that their tamer would hide are seen beside him", () => {
  for (const id of [1, 2, 3, 4, 5]) save().addZaRUDEqPetId(id);
  EventBus.Send(EventNames.MVC_ZARUD_PET_CHANGE);
  const pets = game().m_game.childrenOf(PetFollower);
  expect(new Set(pets.map(({ drawOffsetX }) => drawOffsetX)).size).toBe(5);
  const feet = () => role().y + role().height;
  input.keyDown(W);
  runFor(1500);
  input.keyUp(W);
  const behind = pets.map(({ y }) => Math.round((y - feet()) / PIXELS_A_STEP));
  expect(behind).toEqual([10, 20, 30, 40, 50]);
  expect(pets.map(({ drawOffsetX }) => Math.abs(Math.round(drawOffsetX)))).toEqual([116, 0, 0, 0, 0]);
});

test('whoever goes where he is led and strikes there is on the fifth level in four minutes, and never falls', () => {
  // Eggs are so expensive that the guide never suggests one.
  save().zaRUDEggNum = 99;
  const guide = game().m_gameUI.m_hint.getScript(LandGuide)!;
  const falls = vi.fn();
  EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, falls, () => life().value > 0 || falls());
  for (let step = 0; step < 4 * 60 * 60; step++) {
    const [goal] = guide.destinations;
    if (goal && !overlap(goal, role())) {
      const [there, here] = [middleOf(goal), middleOf(role())];
      steer(Math.atan2(there.y - here.y, there.x - here.x));
    } else {
      stand();
      if (!told().includes('歇')) strike();
    }
    runFor(STEP_MS);
  }
  EventBus.offAllCaller(falls);
  expect(save().zaRUDLevel).toBeGreaterThanOrEqual(5);
  expect(save().zaRUDLevel).toBeLessThan(8);
  expect(falls).not.toHaveBeenCalled();
});

// ---- Attacks

test('blows have a pace, meet all that they touch, and are answered; who rests is well again', () => {
  const chicken = meet(3);
  strike();
  runFor(500);
  strike();
  expect([chicken.m_hpBar.value, life().value]).toEqual([95, 25]);
  runFor(1000);
  strike();
  runFor(2900);
  expect([chicken.m_hpBar.value, life().value]).toEqual([90, 20]);
  runFor(200);
  expect([chicken.m_hpBar.value, life().value]).toEqual([100, 30]);
});

test('whoever strikes just short of a beast is told to come nearer', () => {
  const apple = monster(1);
  role().moveTo(apple.x - role().width - 12, apple.y + 20);
  strike();
  runFor(300);
  expect(told()).toBe('打不到，再走近一点');
  runFor(1600);
  expect(told()).toContain('尖叫苹果');
});

test('a monster is paid for once and comes back; its gold waits until somebody walks over it', () => {
  save().zaRUDLevel = 20;
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [monster(9).boundsInParent(), 5000]);
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [monster(9).boundsInParent(), 5000]);
  runFor(4900);
  expect([monster(9).visible, game().m_game.childrenOf(Coin).length, save().zaRUDGold]).toEqual([
    false,
    14,
    0,
  ]);
  meet(9);
  runFor(200);
  expect([monster(9).visible, monster(9).m_hpBar.value, save().zaRUDGold]).toEqual([true, 5000, 40]);
});

test('whoever falls stands where he began, with all that he has won and the life that a video has doubled', () => {
  EventBus.Send(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, [ZaRudEventTag.Hp, 1]);
  save().zaRUDGold = 7;
  meet(8);
  strike();
  runFor(900);
  strike();
  expect(monster(8).m_hpBar.value).toBe(3495);
  runFor(200);
  click('DeathWnd/okBtn');
  expect([role().x, role().y, life().value, save().zaRUDGold]).toEqual([900, 1100, 60, 7]);
});

test('a level takes what it needs, the rest stays; the last one takes nothing', () => {
  save().zaRUDExp = 8;
  const dies = (Exp: number) =>
    EventBus.Send(EventNames.MVC_ZARUD_MONSTER_DEAD, [
      { ...TableMgr.inst.sys_ZaRUDMonster.getArr()[0]!, Exp, Coin: 1 },
      monster(1),
    ]);
  dies(5);
  expect([save().zaRUDLevel, save().zaRUDExp, life().max]).toEqual([2, 3, 45]);
  const chicken = meet(3);
  strike();
  expect(chicken.m_hpBar.value).toBe(92);
  const { m_levelBar } = game().m_gameUI;
  expect([m_levelBar.m_LvTF.text, m_levelBar.value, m_levelBar.max]).toEqual(['等级 2', 3, 20]);
  save().zaRUDLevel = 24;
  save().zaRUDExp = 0;
  comeAgain();
  dies(1350);
  dies(50);
  expect([save().zaRUDLevel, save().zaRUDExp, game().m_gameUI.m_levelBar.m_LvTF.text]).toEqual([
    25,
    0,
    '满级',
  ]);
});

// ---- Walking

test('he keeps his side when he walks straight up, and walks on after a blow', () => {
  steer(Math.PI);
  runFor(50);
  stand();
  input.keyDown(W);
  runFor(100);
  expect(role().m_sk.scaleX).toBe(-1);
  strike();
  runFor(1000);
  const { y } = role();
  runFor(100);
  input.keyUp(W);
  expect(role().y).toBe(y - 30);
  role().moveTo(10, y);
  steer(Math.PI);
  runFor(100);
  expect(role().x).toBe(0);
});

// ---- Boosts

test('a doubled attack counts on after a way home and a way back, and ends after ten minutes', () => {
  endVideosAtOnce(1);
  click('ZaRudGameWnd/atkDbBtn');
  runFor(100);
  expect(game().m_gameUI.m_atkDbBtn.m_state.selectedIndex).toBe(0);
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
  const videos = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
  click('ZaRudGameWnd/atkDbBtn');
  expect(videos).not.toHaveBeenCalled();
  runFor(60_000);
  click('ZaRudGameWnd/pauseBtn');
  click('ZaRudPauseWnd/homeBtn');
  runFor(3000);
  expect(WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)).toBeUndefined();
  comeAgain();
  const hit = () => {
    const apple = meet(2);
    strike();
    const dealt = 20 - apple.m_hpBar.value;
    runFor(4000);
    return dealt;
  };
  expect([game().m_gameUI.m_atkDbBtn.text.slice(0, 2), hit()]).toEqual(['08', 10]);
  runFor(9 * 60_000);
  expect([game().m_gameUI.m_atkDbBtn.m_state.selectedIndex, hit()]).toEqual([0, 5]);
});

test('at a shrine it begins at once and is not sold twice, and the last time that it told stays', () => {
  endVideosAtOnce();
  const { m_event_Hp: shrine } = landMap();
  const { m_hpDbBtn } = game().m_gameUI;
  const pages = () => [shrine.m_c1.selectedIndex, m_hpDbBtn.m_state.selectedIndex];
  expect([shrine.text, ...pages()]).toEqual(['生命翻倍', 0, 0]);
  role().moveTo(shrine.x, shrine.y);
  runFor(STEP_MS);
  press('ZaRudGameWnd/handBtn');
  liftFinger();
  expect(pages()).toEqual([1, 1]);
  runFor(60_000);
  click('ZaRudGameWnd/handBtn');
  expect(Tips.tipsList.at(-1)?.text).toBe('生命翻倍已开启，下次回满血时生效');
  runFor(1000);
  expect([shrine.text, m_hpDbBtn.text]).toEqual(['08:59', '08:59']);
  runFor(9 * 60_000);
  expect([shrine.text, m_hpDbBtn.text, ...pages()]).toEqual(['00:00', '00:00', 0, 0]);
});

function comeAgain(): void {
  WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)?.close();
  runFor(500);
  launch('ZaRUD');
  runFor(3500);
}

// ---- Eggs and pets

test('an egg is paid for and its pet is there with the press, and nothing else can be pressed until it is seen', () => {
  save().zaRUDEggNum = 2;
  save().zaRUDGold = 450;
  role().moveTo(900, 800);
  click('ZaRudGameWnd/handBtn');
  click('KnockEggWnd/coinBtn');
  expect([save().zaRUDGold, save().zaRUDEggNum, save().getZaRUDPetIds().length]).toEqual([250, 3, 1]);
  expect(() => press('KnockEggWnd/closeBtn')).toThrow('covered');
  click('ZaRudPetGotWnd/okBtn');
  click('KnockEggWnd/coinBtn');
  // The first video gives coins, the second one a free egg.
  click('ZaRudCoinWnd/videoBtn');
  click('ZaRudCoinWnd/closeBtn');
  click('KnockEggWnd/videoBtn');
  expect([save().zaRUDGold, save().zaRUDEggNum, landMap().m_event_KnockEgg.text]).toEqual([750, 4, '400']);
});

test('an egg is worth the way only while a pet beside him can be bettered', () => {
  const best = TableMgr.inst.sys_ZaRUDPet.getArr().reduce((a, b) => (b.AddAtk > a.AddAtk ? b : a));
  save().zaRUDGold = 1_000_000;
  save().zaRUDLevel = 25;
  for (let i = 0; i < save().zaRUDMaxPetNum; i++) save().addZaRUDEqPetId(best.ID);
  runFor(300);
  expect(told()).toContain('去打');
  save().delZaRUDEqPetId(best.ID);
  runFor(300);
  expect(told()).toContain('蛋');
});

test('the number of a blow that names nobody rises from its place, also beside a beast', () => {
  const { x, y } = middleOf(meet(1));
  EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [x, y, 7]);
  const number = game().m_game.children.at(-1)?.children[0];
  expect(number?.x).toBe(x);
});

test('whoever stands on a beast that is too strong is warned, even with a better pet in the bag', () => {
  save().addZaRUDPetId(1);
  runFor(300);
  expect(told()).toContain('宠物');
  meet(8);
  runFor(300);
  expect(told()).toContain('太强了');
});

test('the chances that are told are those of the draw', () => {
  const pets = TableMgr.inst.sys_ZaRUDPet.getArr();
  const all = pets.reduce((sum, { Weight }) => sum + Weight, 0);
  const drawn = Array.from({ length: all }, (_, i) => petAtWeight(i));
  const timesInThousand = pets.map((pet) => drawn.filter((other) => other === pet).length);
  expect([all, timesInThousand]).toEqual([1000, pets.map(({ Rate }) => Math.round(Rate * 10))]);
});

test('pets are carried while there is room, which a video widens, put back, and sold', () => {
  endVideosAtOnce();
  for (const id of [1, 1, 2, 3]) save().addZaRUDPetId(id);
  click('ZaRudGameWnd/petBagBtn');
  const carry = (id: number) => {
    click(`PetBagWnd/bagList/pet_${id}`);
    click('PetBagWnd/carryBtn');
  };
  for (const id of [1, 1, 2, 3]) carry(id);
  expect([save().getZaRUDEqPetIds(), save().getZaRUDPetIds()]).toEqual([[1, 1, 2], [3]]);
  click('PetBagWnd/xdList/locked');
  carry(3);
  expect([save().getZaRUDEqPetIds(), save().zaRUDMaxPetNum]).toEqual([[1, 1, 2, 3], 4]);
  click('PetBagWnd/xdList/pet_2');
  click('PetBagWnd/unequipBtn');
  click('PetBagWnd/bagList/pet_2');
  click('PetBagWnd/csBtn');
  expect([save().getZaRUDEqPetIds(), save().getZaRUDPetIds(), save().zaRUDGold]).toEqual([[1, 1, 3], [], 30]);
  click('PetBagWnd/closeBtn');
  const apple = meet(2);
  strike();
  expect(apple.m_hpBar.value).toBe(14);
});

// ---- The map

test('the name of a beast is read in the open, and is away beneath a button', () => {
  const beast = monster(1);
  const seenAt = (x: number, y: number) => {
    const { x: left, y: top } = game().convertPointTo(beast.parent!, { x, y });
    beast.moveTo(left, top);
    runFor(STEP_MS);
    return [beast.m_idTF.alpha, beast.m_nameTF.alpha];
  };
  const { x, y } = game().m_gameUI.m_atkDbBtn;
  expect([seenAt(600, 300), seenAt(x - 60, y)]).toEqual([
    [1, 1],
    [0, 0],
  ]);
});

test('there is room for anybody between two monsters, and between two places', () => {
  const widest = Math.max(
    ...TableMgr.inst.sys_ZaRUDRole.getArr().map(({ Width, Height }) => Math.max(Width, Height)),
  );
  const spots = landMap().children.filter(({ name }) => name.includes('_'));
  const near = spots.filter((a) =>
    spots.some(
      (b) =>
        a !== b &&
        a.name[0] === b.name[0] &&
        Math.abs(a.x - b.x) < a.width + widest &&
        Math.abs(a.y - b.y) < a.height + widest,
    ),
  );
  expect([near.map(({ name }) => name), landMap().children.indexOf(landMap().m_monster_7_1)]).toEqual([
    [],
    19,
  ]);
});
