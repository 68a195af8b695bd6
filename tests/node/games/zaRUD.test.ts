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
import { petFromEgg } from '../../../src/games/zaRUD/pets.ts';
import { Coin, PetFollower } from '../../../src/games/zaRUD/ui/GameZaRUD.gen.ts';
import { ZaRudEventTag } from '../../../src/games/zaRUD/ZaRudEventTag.ts';
import { ZaRudGameWnd } from '../../../src/games/zaRUD/ZaRudGameWnd.ts';
import { attack, firstMonster, gameView, landMap, player, steer, stopMoving } from './zaRUDHero.ts';

const [W_KEY, D_KEY, J_KEY] = [87, 68, 74];
const SPEED_PX_PER_STEP = 5;
const { sys_ZaRUDMonster, sys_ZaRUDPet, sys_ZaRUDRole } = TableMgr.inst;
const level1 = sys_ZaRUDRole.getData(1)!;
const level2 = sys_ZaRUDRole.getData(2)!;
const goldenApple = sys_ZaRUDMonster.getData(2)!;
const chicken = sys_ZaRUDMonster.getData(3)!;
const chickenBull = sys_ZaRUDMonster.getData(8)!;
const boss = sys_ZaRUDMonster.getData(9)!;

beforeEach(() => startGame('ZaRUD', content, ...figures));

const save = () => GameData.inst;
const playerHpBar = () => player().m_hpBar;
const hintText = () => gameView().m_gameUI.m_hint.text;

/** Moves the player to the first monster of a kind. */
function moveToMonster(id: number) {
  const monster = firstMonster(id);
  player().moveTo(monster.x + 20, monster.y + 20);
  return monster;
}

// ---- The first minutes

test('a new player gets a free pet after reaching level 2', () => {
  input.keyDown(D_KEY);
  input.keyDown(J_KEY);
  runFor(1200);
  input.keyUp(D_KEY);
  runFor(level1.UpExp! * 5500);
  input.keyUp(J_KEY);
  expect(save().zaRUDLevel).toBe(2);
  expect(hintText()).toContain('免费的蛋');
  player().moveTo(900, 800);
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

test('pets follow the player in a line', () => {
  for (const id of [1, 2, 3, 4, 5]) save().addZaRUDEqPetId(id);
  EventBus.Send(EventNames.MVC_ZARUD_PET_CHANGE);
  const pets = gameView().m_game.childrenOf(PetFollower);
  expect(new Set(pets.map(({ drawOffsetX }) => drawOffsetX)).size).toBe(5);
  const playerFeetY = () => player().y + player().height;
  input.keyDown(W_KEY);
  runFor(1500);
  input.keyUp(W_KEY);
  const stepsBehind = pets.map(({ y }) => Math.round((y - playerFeetY()) / SPEED_PX_PER_STEP));
  expect(stepsBehind).toEqual([10, 20, 30, 40, 50]);
  expect(pets.map(({ drawOffsetX }) => Math.abs(Math.round(drawOffsetX)))).toEqual([116, 0, 0, 0, 0]);
});

test('a player who follows the guide reaches level 5 in four minutes without dying', () => {
  // Eggs are so expensive that the guide never suggests one.
  save().zaRUDEggNum = 99;
  const guide = gameView().m_gameUI.m_hint.getScript(LandGuide)!;
  const onPlayerDeath = vi.fn();
  EventBus.On(
    EventNames.MVC_ZARUD_MONSTER_ATTACK,
    onPlayerDeath,
    () => playerHpBar().value > 0 || onPlayerDeath(),
  );
  for (let step = 0; step < 4 * 60 * 60; step++) {
    const [goal] = guide.destinations;
    if (goal && !overlap(goal, player())) {
      const [goalMiddle, playerMiddle] = [middleOf(goal), middleOf(player())];
      steer(Math.atan2(goalMiddle.y - playerMiddle.y, goalMiddle.x - playerMiddle.x));
    } else {
      stopMoving();
      if (!hintText().includes('歇')) attack();
    }
    runFor(STEP_MS);
  }
  EventBus.offAllCaller(onPlayerDeath);
  expect(save().zaRUDLevel).toBeGreaterThanOrEqual(5);
  expect(save().zaRUDLevel).toBeLessThan(8);
  expect(onPlayerDeath).not.toHaveBeenCalled();
});

// ---- Attacks

test('a monster hits back each time the player attacks it', () => {
  const { m_hpBar: chickenHpBar } = moveToMonster(chicken.ID);
  attack();
  runFor(500);
  attack();
  expect([chickenHpBar.value, playerHpBar().value]).toEqual([
    chicken.Hp - level1.Atk,
    level1.Hp - chicken.Atk,
  ]);
  runFor(1000);
  attack();
  runFor(2900);
  expect([chickenHpBar.value, playerHpBar().value]).toEqual([
    chicken.Hp - 2 * level1.Atk,
    level1.Hp - 2 * chicken.Atk,
  ]);
  runFor(200);
  expect([chickenHpBar.value, playerHpBar().value]).toEqual([chicken.Hp, level1.Hp]);
});

test('the guide tells the player to come closer when an attack just misses', () => {
  const apple = firstMonster(1);
  player().moveTo(apple.x - player().width - 12, apple.y + 20);
  attack();
  runFor(300);
  expect(hintText()).toBe('打不到，再走近一点');
  runFor(1600);
  expect(hintText()).toContain('尖叫苹果');
});

test('a dead monster leaves no more coins when it is hit again', () => {
  // At this level, the player is large enough to reach all coins at once.
  save().zaRUDLevel = 20;
  reopenGame();
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [firstMonster(9).boundsInParent(), boss.Hp]);
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [firstMonster(9).boundsInParent(), boss.Hp]);
  runFor(4900);
  expect([firstMonster(9).visible, gameView().m_game.childrenOf(Coin).length, save().zaRUDGold]).toEqual([
    false,
    14,
    0,
  ]);
  moveToMonster(9);
  runFor(200);
  expect([firstMonster(9).visible, firstMonster(9).m_hpBar.value, save().zaRUDGold]).toEqual([
    true,
    boss.Hp,
    boss.Coin,
  ]);
});

test('the player keeps their coins after dying', () => {
  EventBus.Send(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, [ZaRudEventTag.Hp, 1]);
  save().zaRUDGold = 7;
  moveToMonster(8);
  attack();
  runFor(900);
  attack();
  expect(firstMonster(8).m_hpBar.value).toBe(chickenBull.Hp - level1.Atk);
  runFor(200);
  click('DeathWnd/okBtn');
  expect([player().x, player().y, playerHpBar().value, save().zaRUDGold]).toEqual([
    900,
    1100,
    2 * level1.Hp,
    7,
  ]);
});

test('surplus experience counts towards the next level', () => {
  save().zaRUDExp = level1.UpExp! - 2;
  const killMonster = (Exp: number) =>
    EventBus.Send(EventNames.MVC_ZARUD_MONSTER_DEAD, [
      { ...sys_ZaRUDMonster.getArr()[0]!, Exp, Coin: 1 },
      firstMonster(1),
    ]);
  killMonster(5);
  expect([save().zaRUDLevel, save().zaRUDExp, playerHpBar().max]).toEqual([2, 3, level2.Hp]);
  const { m_hpBar: chickenHpBar } = moveToMonster(chicken.ID);
  attack();
  expect(chickenHpBar.value).toBe(chicken.Hp - level2.Atk);
  const { m_levelBar } = gameView().m_gameUI;
  expect([m_levelBar.m_LvTF.text, m_levelBar.value, m_levelBar.max]).toEqual(['等级 2', 3, level2.UpExp]);
  save().zaRUDLevel = 24;
  save().zaRUDExp = 0;
  reopenGame();
  killMonster(sys_ZaRUDRole.getData(24)!.UpExp!);
  killMonster(50);
  expect([save().zaRUDLevel, save().zaRUDExp, gameView().m_gameUI.m_levelBar.m_LvTF.text]).toEqual([
    25,
    0,
    '满级',
  ]);
});

// ---- Walking

test('the player continues walking after an attack', () => {
  steer(Math.PI);
  runFor(50);
  stopMoving();
  input.keyDown(W_KEY);
  runFor(100);
  expect(player().m_sk.scaleX).toBe(-1);
  attack();
  runFor(1000);
  const { y } = player();
  runFor(100);
  input.keyUp(W_KEY);
  expect(player().y).toBe(y - 30);
  player().moveTo(10, y);
  steer(Math.PI);
  runFor(100);
  expect(player().x).toBe(0);
});

// ---- Boosts

test('the double damage from a video ends after ten minutes', () => {
  endVideosAtOnce(1);
  click('ZaRudGameWnd/atkDbBtn');
  runFor(100);
  expect(gameView().m_gameUI.m_atkDbBtn.m_state.selectedIndex).toBe(0);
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
  reopenGame();
  const measureDamage = () => {
    const apple = moveToMonster(2);
    attack();
    const damage = goldenApple.Hp - apple.m_hpBar.value;
    runFor(4000);
    return damage;
  };
  expect([gameView().m_gameUI.m_atkDbBtn.text.slice(0, 2), measureDamage()]).toEqual(['08', 2 * level1.Atk]);
  runFor(9 * 60_000);
  expect([gameView().m_gameUI.m_atkDbBtn.m_state.selectedIndex, measureDamage()]).toEqual([0, level1.Atk]);
});

test("a shrine shows how long the player's health stays doubled", () => {
  endVideosAtOnce();
  const { m_event_Hp: shrine } = landMap();
  const { m_hpDbBtn } = gameView().m_gameUI;
  const pages = () => [shrine.m_c1.selectedIndex, m_hpDbBtn.m_state.selectedIndex];
  expect([shrine.text, ...pages()]).toEqual(['生命翻倍', 0, 0]);
  player().moveTo(shrine.x, shrine.y);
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

function reopenGame(): void {
  WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)?.close();
  runFor(500);
  launch('ZaRUD');
  runFor(3500);
}

// ---- Eggs and pets

test('the player cannot close the egg window before confirming the new pet', () => {
  save().zaRUDEggNum = 2;
  save().zaRUDGold = 450;
  player().moveTo(900, 800);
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

test('the guide suggests buying an egg only while the player can get stronger pets', () => {
  const best = sys_ZaRUDPet.getArr().reduce((a, b) => (b.AddAtk > a.AddAtk ? b : a));
  save().zaRUDGold = 1_000_000;
  save().zaRUDLevel = 25;
  for (let i = 0; i < save().zaRUDMaxPetNum; i++) save().addZaRUDEqPetId(best.ID);
  runFor(300);
  expect(hintText()).toContain('去打');
  save().delZaRUDEqPetId(best.ID);
  runFor(300);
  expect(hintText()).toContain('蛋');
});

test('a damage number that belongs to no monster or player appears at the given position', () => {
  const { x, y } = middleOf(moveToMonster(1));
  EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [x, y, 7]);
  const number = gameView().m_game.children.at(-1)?.children[0];
  expect(number?.x).toBe(x);
});

test('the guide warns of a strong monster before it suggests a better pet', () => {
  save().addZaRUDPetId(1);
  runFor(300);
  expect(hintText()).toContain('宠物');
  moveToMonster(8);
  runFor(300);
  expect(hintText()).toContain('太强了');
});

test('eggs contain each pet as often as the displayed probability says', () => {
  const pets = sys_ZaRUDPet.getArr();
  const totalWeight = pets.reduce((sum, { Weight }) => sum + Weight, 0);
  const drawnPets = Array.from({ length: totalWeight }, (_, i) => petFromEgg(i));
  const countsPer1000 = pets.map((pet) => drawnPets.filter((other) => other === pet).length);
  expect([totalWeight, countsPer1000]).toEqual([1000, pets.map(({ Rate }) => Math.round(Rate * 10))]);
});

test('the player can watch a video to carry one more pet', () => {
  endVideosAtOnce();
  for (const id of [1, 1, 2, 3]) save().addZaRUDPetId(id);
  click('ZaRudGameWnd/petBagBtn');
  const carryPet = (id: number) => {
    click(`PetBagWnd/bagList/pet_${id}`);
    click('PetBagWnd/carryBtn');
  };
  for (const id of [1, 1, 2, 3]) carryPet(id);
  expect([save().getZaRUDEqPetIds(), save().getZaRUDPetIds()]).toEqual([[1, 1, 2], [3]]);
  click('PetBagWnd/xdList/locked');
  carryPet(3);
  expect([save().getZaRUDEqPetIds(), save().zaRUDMaxPetNum]).toEqual([[1, 1, 2, 3], 4]);
  click('PetBagWnd/xdList/pet_2');
  click('PetBagWnd/unequipBtn');
  click('PetBagWnd/bagList/pet_2');
  click('PetBagWnd/csBtn');
  expect([save().getZaRUDEqPetIds(), save().getZaRUDPetIds(), save().zaRUDGold]).toEqual([
    [1, 1, 3],
    [],
    sys_ZaRUDPet.getData(2)!.Sell,
  ]);
  click('PetBagWnd/closeBtn');
  const apple = moveToMonster(2);
  attack();
  const petBonus = [1, 1, 3].reduce((sum, id) => sum + sys_ZaRUDPet.getData(id)!.AddAtk / 100, 0);
  expect(apple.m_hpBar.value).toBeCloseTo(goldenApple.Hp - level1.Atk * (1 + petBonus));
});

// ---- The map

test('the name of a monster is hidden when it is behind a button', () => {
  const monster = firstMonster(1);
  const captionAlphaAt = (x: number, y: number) => {
    const { x: left, y: top } = gameView().convertPointTo(monster.parent!, { x, y });
    monster.moveTo(left, top);
    runFor(STEP_MS);
    return [monster.m_idTF.alpha, monster.m_nameTF.alpha];
  };
  const { x, y } = gameView().m_gameUI.m_atkDbBtn;
  expect([captionAlphaAt(600, 300), captionAlphaAt(x - 60, y)]).toEqual([
    [1, 1],
    [0, 0],
  ]);
});

test('the player can stand between any two monsters or event points without touching them', () => {
  const maxRoleSize = Math.max(...sys_ZaRUDRole.getArr().map(({ Width, Height }) => Math.max(Width, Height)));
  const placements = landMap().children.filter(({ name }) => name.includes('_'));
  const tooClose = placements.filter((a) =>
    placements.some(
      (b) =>
        a !== b &&
        a.name[0] === b.name[0] &&
        Math.abs(a.x - b.x) < a.width + maxRoleSize &&
        Math.abs(a.y - b.y) < a.height + maxRoleSize,
    ),
  );
  expect([tooClose.map(({ name }) => name), landMap().children.indexOf(landMap().m_monster_7_1)]).toEqual([
    [],
    19,
  ]);
});
