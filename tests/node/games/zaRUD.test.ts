import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { input, runFor, STEP_MS } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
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
const STEPS_PER_SECOND = 60;
const NEST = { x: 900, y: 800 } as const;
/** After dying, the player starts here again. */
const START = { x: 900, y: 1100 } as const;
const MINUTE_MS = 60_000;
/** The guide looks for its next hint at intervals. */
const HINT_UPDATE_MS = 300;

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
const levelBar = () => gameView().m_gameUI.m_levelBar;
const hintText = () => gameView().m_gameUI.m_hint.text;

/** Moves the player to the first monster of a kind. */
function moveToMonster(id: number) {
  const monster = firstMonster(id);
  player().moveTo(monster.x + 20, monster.y + 20);
  return monster;
}

function reopenGame(): void {
  WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)?.close();
  runFor(500);
  launch('ZaRUD');
  runFor(3500);
}

// ---- The first minutes

test('a new player gets a free pet after reaching level 2', () => {
  // The player walks to the nearest monster and kills it whenever it returns.
  input.keyDown(D_KEY);
  input.keyDown(J_KEY);
  runFor(1200);
  input.keyUp(D_KEY);
  const msPerKill = 5500;
  runFor(level1.UpExp! * msPerKill);
  input.keyUp(J_KEY);
  expect(save().zaRUDLevel).toBe(2);
  expect(hintText()).toContain('免费的蛋');

  player().moveTo(NEST.x, NEST.y);
  click('ZaRudGameWnd/handBtn');
  click('KnockEggWnd/freeBtn');
  click('ZaRudPetGotWnd/okBtn');
  click('KnockEggWnd/closeBtn');
  const [pet] = save().getZaRUDPetIds();
  expect(save().zaRUDEggNum).toBe(1);

  click('ZaRudGameWnd/petBagBtn');
  click(`PetBagWnd/bagList/pet_${pet}`);
  click('PetBagWnd/carryBtn');
  click('PetBagWnd/closeBtn');
  expect(save().getZaRUDEqPetIds()).toEqual([pet]);
  expect(save().getZaRUDPetIds()).toEqual([]);
});

/** Gives the player five pets, which are the most that the map shows. */
function carryFivePets(): readonly PetFollower[] {
  for (const id of [1, 2, 3, 4, 5]) save().addZaRUDEqPetId(id);
  EventBus.Send(EventNames.MVC_ZARUD_PET_CHANGE);
  return gameView().m_game.childrenOf(PetFollower);
}

test('pets follow the player in a line', () => {
  const pets = carryFivePets();

  holdKeys(1500, W_KEY);

  const playerFeetY = player().y + player().height;
  const stepsBehindPlayer = pets.map(({ y }) => Math.round((y - playerFeetY) / SPEED_PX_PER_STEP));
  expect(stepsBehindPlayer).toEqual([10, 20, 30, 40, 50]);
});

test('pets that the player would cover are drawn to the side', () => {
  const pets = carryFivePets();
  const drawnDistances = () => pets.map(({ drawOffsetX }) => Math.abs(Math.round(drawOffsetX)));
  const differentOffsets = new Set(pets.map(({ drawOffsetX }) => drawOffsetX));

  holdKeys(1500, W_KEY);

  expect(differentOffsets.size, 'number of different offsets while the player stands').toBe(5);
  // Then only the first pet is so close that the player's life bar would cover it.
  const besideLifeBar = 116;
  expect(drawnDistances()).toEqual([besideLifeBar, 0, 0, 0, 0]);
});

/** Walks to the guide's destination, and attacks there unless the guide suggests a rest. */
function followGuide(guide: LandGuide): void {
  const [goal] = guide.destinations;
  if (goal && !overlap(goal, player())) {
    const [goalMiddle, playerMiddle] = [middleOf(goal), middleOf(player())];
    steer(Math.atan2(goalMiddle.y - playerMiddle.y, goalMiddle.x - playerMiddle.x));
    return;
  }
  stopMoving();
  if (!hintText().includes('歇')) attack();
}

test('a player who follows the guide reaches level 5 in four minutes without dying', () => {
  // Eggs are so expensive that the guide never suggests one.
  save().zaRUDEggNum = 99;
  const guide = gameView().m_gameUI.m_hint.getScript(LandGuide)!;
  const onPlayerDeath = vi.fn();
  EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, onPlayerDeath, () => {
    if (playerHpBar().value <= 0) onPlayerDeath();
  });

  for (let step = 0; step < 4 * 60 * STEPS_PER_SECOND; step++) {
    followGuide(guide);
    runFor(STEP_MS);
  }

  EventBus.offAllCaller(onPlayerDeath);
  expect(save().zaRUDLevel).toBeGreaterThanOrEqual(5);
  expect(save().zaRUDLevel).toBeLessThan(8);
  expect(onPlayerDeath).not.toHaveBeenCalled();
});

// ---- Attacks

/** Hit points of the player and of the first chicken. */
const hpInChickenFight = () => ({
  chicken: firstMonster(chicken.ID).m_hpBar.value,
  player: playerHpBar().value,
});

test('a monster hits back each time the player attacks it', () => {
  moveToMonster(chicken.ID);

  attack();
  const hpAfterOneAttack = hpInChickenFight();
  runFor(1500);
  attack();

  expect(hpAfterOneAttack).toEqual({ chicken: chicken.Hp - level1.Atk, player: level1.Hp - chicken.Atk });
  expect(hpInChickenFight()).toEqual({
    chicken: chicken.Hp - 2 * level1.Atk,
    player: level1.Hp - 2 * chicken.Atk,
  });
});

test('a second attack within half a second has no effect', () => {
  moveToMonster(chicken.ID);

  attack();
  runFor(500);
  attack();

  expect(hpInChickenFight()).toEqual({ chicken: chicken.Hp - level1.Atk, player: level1.Hp - chicken.Atk });
});

test('the player and the monster recover three seconds after the last attack', () => {
  moveToMonster(chicken.ID);
  attack();
  const hpAfterAttack = hpInChickenFight();

  runFor(2900);
  const hpBeforeRecovery = hpInChickenFight();
  runFor(200);

  expect(hpBeforeRecovery).toEqual(hpAfterAttack);
  expect(hpInChickenFight()).toEqual({ chicken: chicken.Hp, player: level1.Hp });
});

test('the guide tells the player to come closer when an attack just misses', () => {
  const apple = firstMonster(1);
  const gapPx = 12;
  player().moveTo(apple.x - player().width - gapPx, apple.y + 20);

  attack();
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toBe('打不到，再走近一点');

  runFor(1600);
  expect(hintText()).toContain('尖叫苹果');
});

const killBoss = () =>
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [firstMonster(boss.ID).boundsInParent(), boss.Hp]);

test('a dead monster leaves no more coins when it is hit again', () => {
  // At this level, the player is large enough to reach all coins at once.
  save().zaRUDLevel = 20;
  reopenGame();

  killBoss();
  killBoss();
  runFor(4900);
  const coinsOnMap = gameView().m_game.childrenOf(Coin);
  const goldBefore = save().zaRUDGold;
  moveToMonster(boss.ID);
  runFor(200);

  const maxCoinValue = 3;
  expect(coinsOnMap).toHaveLength(Math.ceil(boss.Coin / maxCoinValue));
  expect(goldBefore).toBe(0);
  expect(save().zaRUDGold).toBe(boss.Coin);
});

test('a dead monster returns with full health after five seconds', () => {
  killBoss();

  runFor(4900);
  expect(firstMonster(boss.ID).visible).toBe(false);

  runFor(200);
  expect(firstMonster(boss.ID).visible).toBe(true);
  expect(firstMonster(boss.ID).m_hpBar.value).toBe(boss.Hp);
});

test('a dead player cannot attack', () => {
  const monster = moveToMonster(chickenBull.ID);

  // The monster hits back so hard that the player dies.
  attack();
  runFor(900);
  attack();

  expect(playerHpBar().value).toBeLessThanOrEqual(0);
  expect(monster.m_hpBar.value).toBe(chickenBull.Hp - level1.Atk);
});

test('after dying, the player returns to the start with all coins and full health', () => {
  const doubleHp = 1;
  EventBus.Send(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, [ZaRudEventTag.Hp, doubleHp]);
  save().zaRUDGold = 7;
  moveToMonster(chickenBull.ID);

  attack();
  runFor(1100);
  click('DeathWnd/okBtn');

  expect(save().zaRUDGold).toBe(7);
  expect({ x: player().x, y: player().y }).toEqual(START);
  expect(playerHpBar().value).toBe(2 * level1.Hp);
});

// ---- Levels

/** Lets the player gain experience, as if they had killed a monster. */
function gainExp(Exp: number): void {
  const monster = firstMonster(1);
  EventBus.Send(EventNames.MVC_ZARUD_MONSTER_DEAD, [
    { ...sys_ZaRUDMonster.getArr()[0]!, Exp, Coin: 1 },
    monster,
  ]);
}

test('surplus experience counts towards the next level', () => {
  save().zaRUDExp = level1.UpExp! - 2;

  gainExp(5);

  expect(save().zaRUDLevel).toBe(2);
  expect(save().zaRUDExp).toBe(3);
  const { m_LvTF, value, max } = levelBar();
  expect({ text: m_LvTF.text, value, max }).toEqual({ text: '等级 2', value: 3, max: level2.UpExp });
});

test('the player has more health and attack after levelling up', () => {
  gainExp(level1.UpExp!);
  const { m_hpBar: chickenHpBar } = moveToMonster(chicken.ID);

  attack();

  expect(playerHpBar().max).toBe(level2.Hp);
  expect(chickenHpBar.value).toBe(chicken.Hp - level2.Atk);
});

test('the player gains no experience at the last level', () => {
  const lastLevel = sys_ZaRUDRole.getArr().at(-1)!;
  const levelBeforeLast = sys_ZaRUDRole.getArr().at(-2)!;
  save().zaRUDLevel = levelBeforeLast.Lv;
  reopenGame();

  gainExp(levelBeforeLast.UpExp!);
  gainExp(50);

  expect(save().zaRUDLevel).toBe(lastLevel.Lv);
  expect(save().zaRUDExp).toBe(0);
  expect(levelBar().m_LvTF.text).toBe('满级');
});

// ---- Walking

test('an attack neither stops nor turns a walking player', () => {
  const left = Math.PI;
  steer(left);
  runFor(50);
  stopMoving();
  input.keyDown(W_KEY);
  runFor(100);

  attack();
  runFor(1000);
  const yBefore = player().y;
  runFor(6 * STEP_MS);
  input.keyUp(W_KEY);

  expect(player().y).toBe(yBefore - 6 * SPEED_PX_PER_STEP);
  expect(player().m_sk.scaleX).toBe(-1);
});

test('the player stops at the edge of the map', () => {
  player().moveTo(10, START.y);

  const left = Math.PI;
  steer(left);
  runFor(100);

  expect(player().x).toBe(0);
});

// ---- Boosts

const doubleAttackButton = () => gameView().m_gameUI.m_atkDbBtn;
const isAttackDoubled = () => doubleAttackButton().m_state.selectedIndex === 1;

test('a video that the player closes early does not double the damage', () => {
  endVideosAtOnce(1);

  click('ZaRudGameWnd/atkDbBtn');
  runFor(100);

  expect(isAttackDoubled()).toBe(false);
});

test('the player cannot watch another video while the damage is already doubled', () => {
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');

  click('ZaRudGameWnd/atkDbBtn');

  expect(showVideo).not.toHaveBeenCalled();
});

/** Attacks a monster once, and waits until it has recovered. */
function measureDamage(): number {
  const { m_hpBar } = moveToMonster(goldenApple.ID);
  attack();
  const damage = goldenApple.Hp - m_hpBar.value;
  runFor(4000);
  return damage;
}

test('the double damage from a video ends after ten minutes, even if the player leaves the game', () => {
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
  runFor(MINUTE_MS);
  click('ZaRudGameWnd/pauseBtn');
  click('ZaRudPauseWnd/homeBtn');
  runFor(3000);
  expect(WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)).toBeUndefined();

  reopenGame();
  const [remainingMinutes] = doubleAttackButton().text.split(':');
  expect(remainingMinutes).toBe('08');
  expect(measureDamage()).toBe(2 * level1.Atk);

  runFor(9 * MINUTE_MS);
  expect(isAttackDoubled()).toBe(false);
  expect(measureDamage()).toBe(level1.Atk);
});

test("a shrine shows how long the player's health stays doubled", () => {
  endVideosAtOnce();
  const { m_event_Hp: shrine } = landMap();
  const { m_hpDbBtn: button } = gameView().m_gameUI;
  const isRunning = () => ({
    onShrine: shrine.m_c1.selectedPage === 'running',
    onButton: button.m_state.selectedIndex === 1,
  });
  expect(shrine.text).toBe('生命翻倍');
  expect(isRunning()).toEqual({ onShrine: false, onButton: false });

  player().moveTo(shrine.x, shrine.y);
  runFor(STEP_MS);
  press('ZaRudGameWnd/handBtn');
  liftFinger();
  expect(isRunning()).toEqual({ onShrine: true, onButton: true });

  runFor(MINUTE_MS);
  click('ZaRudGameWnd/handBtn');
  expect(Tips.tipsList.at(-1)?.text).toBe('生命翻倍已开启，下次回满血时生效');

  runFor(1000);
  expect({ shrine: shrine.text, button: button.text }).toEqual({ shrine: '08:59', button: '08:59' });

  runFor(9 * MINUTE_MS);
  expect({ shrine: shrine.text, button: button.text }).toEqual({ shrine: '00:00', button: '00:00' });
  expect(isRunning()).toEqual({ onShrine: false, onButton: false });
});

// ---- Eggs and pets

/** Opens the egg window for a player who has already opened some eggs. Each of them makes the next one dearer. */
function openEggWindow({ openedEggs, gold }: { openedEggs: number; gold: number }): void {
  save().zaRUDEggNum = openedEggs;
  save().zaRUDGold = gold;
  player().moveTo(NEST.x, NEST.y);
  click('ZaRudGameWnd/handBtn');
}

test('the player cannot close the egg window before confirming the new pet', () => {
  openEggWindow({ openedEggs: 2, gold: 450 });

  click('KnockEggWnd/coinBtn');

  expect(() => press('KnockEggWnd/closeBtn')).toThrow('covered');
  expect(save().zaRUDGold).toBe(450 - 200);
  expect(save().zaRUDEggNum).toBe(3);
  expect(save().getZaRUDPetIds()).toHaveLength(1);
});

test('videos give the player coins for an egg, or an egg itself', () => {
  openEggWindow({ openedEggs: 3, gold: 250 });

  click('KnockEggWnd/coinBtn');
  click('ZaRudCoinWnd/videoBtn');
  click('ZaRudCoinWnd/closeBtn');
  expect(save().zaRUDGold).toBe(250 + 500);

  click('KnockEggWnd/videoBtn');
  expect(save().zaRUDGold).toBe(250 + 500);
  expect(save().zaRUDEggNum).toBe(4);
  const { m_event_KnockEgg: nest } = landMap();
  expect(nest.text, 'price of the next egg').toBe('400');
});

test('the guide suggests buying an egg only while the player can get stronger pets', () => {
  const bestPet = sys_ZaRUDPet.getArr().reduce((a, b) => (b.AddAtk > a.AddAtk ? b : a));
  save().zaRUDGold = 1_000_000;
  save().zaRUDLevel = 25;

  for (let i = 0; i < save().zaRUDMaxPetNum; i++) save().addZaRUDEqPetId(bestPet.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('去打');

  save().delZaRUDEqPetId(bestPet.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('蛋');
});

test('the guide warns of a strong monster before it suggests a better pet', () => {
  save().addZaRUDPetId(1);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('宠物');

  moveToMonster(chickenBull.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('太强了');
});

test('eggs contain each pet as often as the displayed probability says', () => {
  const pets = sys_ZaRUDPet.getArr();
  const totalWeight = pets.reduce((sum, { Weight }) => sum + Weight, 0);
  expect(totalWeight).toBe(1000);

  const petsInEggs = Array.from({ length: totalWeight }, (_, randomNumber) => petFromEgg(randomNumber));

  const percentages = pets.map((pet) => petsInEggs.filter((other) => other === pet).length / 10);
  // The probabilities are rounded to 0.1 %.
  const displayedPercentages = pets.map(({ Rate }) => Math.round(Rate * 10) / 10);
  expect(percentages).toEqual(displayedPercentages);
});

function carryPetFromBag(id: number): void {
  click(`PetBagWnd/bagList/pet_${id}`);
  click('PetBagWnd/carryBtn');
}

test('the player can watch a video to carry one more pet', () => {
  endVideosAtOnce();
  for (const id of [1, 1, 2, 3]) save().addZaRUDPetId(id);
  click('ZaRudGameWnd/petBagBtn');

  for (const id of [1, 1, 2, 3]) carryPetFromBag(id);
  expect(save().getZaRUDEqPetIds()).toEqual([1, 1, 2]);
  expect(save().getZaRUDPetIds()).toEqual([3]);

  click('PetBagWnd/xdList/locked');
  carryPetFromBag(3);
  expect(save().getZaRUDEqPetIds()).toEqual([1, 1, 2, 3]);
  expect(save().zaRUDMaxPetNum).toBe(4);
});

test('the player can sell a carried pet after putting it back into the bag', () => {
  for (const id of [1, 2]) save().addZaRUDEqPetId(id);
  click('ZaRudGameWnd/petBagBtn');

  click('PetBagWnd/xdList/pet_2');
  click('PetBagWnd/unequipBtn');
  click('PetBagWnd/bagList/pet_2');
  click('PetBagWnd/csBtn');

  expect(save().getZaRUDEqPetIds()).toEqual([1]);
  expect(save().getZaRUDPetIds()).toEqual([]);
  expect(save().zaRUDGold).toBe(sys_ZaRUDPet.getData(2)!.Sell);
});

test('all carried pets increase the damage of an attack', () => {
  const petIds = [1, 1, 3];
  for (const id of petIds) save().addZaRUDEqPetId(id);

  const damage = measureDamage();

  const bonusPercent = petIds.reduce((sum, id) => sum + sys_ZaRUDPet.getData(id)!.AddAtk, 0);
  expect(damage).toBeCloseTo(level1.Atk * (1 + bonusPercent / 100));
});

// ---- The map

test('a damage number that belongs to no monster or player appears at the given position', () => {
  const { x, y } = middleOf(moveToMonster(1));

  EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [x, y, 7]);

  const damageNumber = gameView().m_game.children.at(-1)?.children[0];
  expect(damageNumber?.x).toBe(x);
});

test('the name of a monster is hidden when it is behind a button', () => {
  const monster = firstMonster(1);
  /** Moves the monster to a position on the screen. Returns the alpha of its caption there. */
  const captionAlphaAt = (screenX: number, screenY: number) => {
    const { x, y } = gameView().convertPointTo(monster.parent!, { x: screenX, y: screenY });
    monster.moveTo(x, y);
    runFor(STEP_MS);
    return { number: monster.m_idTF.alpha, name: monster.m_nameTF.alpha };
  };
  const { x: buttonX, y: buttonY } = doubleAttackButton();

  expect(captionAlphaAt(600, 300)).toEqual({ number: 1, name: 1 });
  expect(captionAlphaAt(buttonX - 60, buttonY)).toEqual({ number: 0, name: 0 });
});

test('the player can stand between any two monsters or event points without touching them', () => {
  const maxPlayerSize = Math.max(...sys_ZaRUDRole.getArr().flatMap(({ Width, Height }) => [Width, Height]));
  // For example "monster_7_1" and "event_Hp".
  const monstersAndEventPoints = landMap().children.filter(({ name }) => name.includes('_'));
  const areSameKind = (a: DisplayObject, b: DisplayObject) => a.name[0] === b.name[0];
  const areTooClose = (a: DisplayObject, b: DisplayObject) =>
    Math.abs(a.x - b.x) < a.width + maxPlayerSize && Math.abs(a.y - b.y) < a.height + maxPlayerSize;

  const crowdedObjects = monstersAndEventPoints.filter((a) =>
    monstersAndEventPoints.some((b) => a !== b && areSameKind(a, b) && areTooClose(a, b)),
  );

  expect(crowdedObjects.map(({ name }) => name)).toEqual([]);
});

test('the objects on the map keep their order', () => {
  // Code outside this project finds them by their index.
  expect(landMap().children.indexOf(landMap().m_monster_7_1)).toBe(19);
});
