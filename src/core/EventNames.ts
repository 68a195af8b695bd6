import type { PointData } from 'pixi.js';
import type { Box, DisplayObject, Script } from '#engine';
import type { EventName } from './EventName.ts';
import type { Chemical } from './rows/chemistry.ts';
import type { ChineseFish, ChineseProp } from './rows/chineseFishing.ts';
import type { UiWorldLevelWnd } from './rows/darevoriReziv.ts';
import type { Drug } from './rows/dav.ts';
import type { DLguai } from './rows/douLuo.ts';
import type { HjmWorldTool } from './rows/hjmWorld.ts';
import type { AnnoSkill } from './rows/razorora.ts';
import type { RirUzavFish, RirUzavSkill } from './rows/rirUzav.ts';
import type { RivivuZivoEq } from './rows/rivivuZivo.ts';
import type { SchoolMonster } from './rows/school.ts';
import type { ZaRUDMonster, ZaRUDRole } from './rows/zaRUD.ts';

/**
 * The names of all events on the bus, grouped by game. The value of each constant equals its name, and upper and lower
 * case matter. The type `EventName<…>` lists the values that are sent with the event.
 */
export class EventNames {
  // Shared flow and input
  /** `angle` is in radians, or `Number.MAX_VALUE` when the joystick is released. Some joysticks send more values. */
  static readonly MVC_JOYSTICK_MOVE: EventName<[angle: number, ...more: unknown[]]> = 'MVC_JOYSTICK_MOVE';
  /** The player's energy has changed. No game uses it. */
  static readonly MVC_POWER = 'MVC_POWER';
  /** Restarts the round. Only the Zorerav platformers send `isWon`. */
  static readonly MVC_REGAME: EventName<[isWon?: boolean]> = 'MVC_REGAME';
  /** Not used. */
  static readonly MVC_REGAME_FREE = 'MVC_REGAME_FREE';
  /** The player's coins have changed. Only the sea fishing sends `map`. */
  static readonly MVC_CASH_CHANGE: EventName<[map?: number]> = 'MVC_CASH_CHANGE';
  /** The player leaves the game for the launcher. */
  static readonly MVC_GO_HOME = 'MVC_GO_HOME';
  /** Distance that a second finger has moved since the last event. */
  static readonly MVC_MOUSE_MOVE: EventName<[distance: PointData]> = 'MVC_MOUSE_MOVE';

  // Card battle, villager duel and Dav battle
  /** Revives the player. In a raid, `revives` is false if the player gives up. */
  static readonly MVC_GAME_FELIFE: EventName<[revives?: boolean]> = 'MVC_GAME_FELIFE';
  /** Shots need no ammunition for the rest of the raid. */
  static readonly MVC_GAME_ZY_GIFT = 'MVC_GAME_ZY_GIFT';
  /** ZoreravMeat: the jump button was pressed (`true`) or released. */
  static readonly MVC_JUMP = 'MVC_JUMP';
  /** Not used. */
  static readonly MVC_ATK_UP = 'MVC_ATK_UP';
  /** Not used. */
  static readonly MVC_ATK = 'MVC_ATK';
  /**
   * An attack or a shot. The payload is different in the card battle, the villager duel and the raids of Dav, in this
   * order.
   */
  static readonly MVC_ATK_Create_Bullet: EventName<
    | [x: number, y: number, width: number, height: number, cardOrAttack: number, camp: number]
    | [skill: number, angle: number, x: number, y: number, camp: number, isBig: boolean]
    | [damage: number, gun: number, target: object | null, muzzle: PointData, angle?: number]
  > = 'MVC_ATK_Create_Bullet';
  /** Not used. */
  static readonly MVC_Del_Bullet = 'MVC_Del_Bullet';
  /**
   * A fighter has died: the hero of the card battle, a fighter of a duel, or the cat of a raid. A duel also sends its
   * result: 4 means that the player has won, 5 that the player has lost.
   */
  static readonly MVC_Player_Death: EventName<[] | [result: { readonly win: 4 | 5 }] | [cat: Script]> =
    'MVC_Player_Death';
  /** Not used. */
  static readonly MVC_Show_HitNum = 'MVC_Show_HitNum';
  /** Not used. */
  static readonly MVC_NX_CUT_HP = 'MVC_NX_CUT_HP';
  /** Not used. */
  static readonly MVC_Enemy_End = 'MVC_Enemy_End';
  /** A shot has hit a fighter. */
  static readonly MVC_BULLET_HIT: EventName<[victim: object, damage: number]> = 'MVC_BULLET_HIT';
  /** Not used. */
  static readonly MVC_GET_YL = 'MVC_GET_YL';
  /** Not used. */
  static readonly MVC_GET_GUN = 'MVC_GET_GUN';
  /** The player has equipped another card. */
  static readonly MVC_EQ_CARD = 'MVC_EQ_CARD';
  /** A thrown hook has stopped at (x, y): every fighter except `target` is pulled there. */
  static readonly MVC_ZZ_END: EventName<[x: number, y: number, target: object]> = 'MVC_ZZ_END';
  /** Number of eggs that the player can still throw in the villager duel. */
  static readonly MVC_Egg_Num: EventName<[left: number]> = 'MVC_Egg_Num';
  /**
   * The attack button is used. The payload is different in the card battle, the villager duel and the raids of Dav, in
   * this order.
   */
  static readonly MVC_ATK_DOWN: EventName<[] | [skill: number, angle?: number] | [isPulled: boolean]> =
    'MVC_ATK_DOWN';
  /** An enemy has died. */
  static readonly MVC_Del_Enemy: EventName<[enemy: object]> = 'MVC_Del_Enemy';
  /** Card battle: the player has received a card. */
  static readonly MVC_GET_CARD = 'MVC_GET_CARD';
  /** Card battle: the player has received a card for watching a video. */
  static readonly MVC_VIDEO_CARD = 'MVC_VIDEO_CARD';
  /** Card battle: the hero has reached an exit. The save says where it leads. */
  static readonly MVC_IN_MAP = 'MVC_IN_MAP';

  // VaviVivo
  /** Not used. */
  static readonly MVC_SKILL_UP = 'MVC_SKILL_UP';
  /** The player has equipped another rod. */
  static readonly MVC_Change_Rod = 'MVC_Change_Rod';
  /** The player has chosen another role. `role` is its id. */
  static readonly MVC_Change_Role: EventName<[role: number]> = 'MVC_Change_Role';
  /** The window that shows a caught fish has closed. */
  static readonly MVC_Close_Result = 'MVC_Close_Result';
  /** The player has received a rod or coins. */
  static readonly MVC_GET_ROD = 'MVC_GET_ROD';
  /** The player has received a role. */
  static readonly MVC_GET_ROLE = 'MVC_GET_ROLE';
  /** A fishing method was learnt or levelled up. */
  static readonly MVC_Study_Method = 'MVC_Study_Method';
  /** The player has chosen to continue on a new map. */
  static readonly MVC_Change_Map: EventName<[map?: number]> = 'MVC_Change_Map';
  /** The fishing window has closed and this map should open. */
  static readonly MVC_Open_Map: EventName<[map: number]> = 'MVC_Open_Map';

  // Zorerav platformers
  /** Position in the level, sent in every step. */
  static readonly MVC_Player_Position: EventName<[x: number, y: number]> = 'MVC_Player_Position';
  /** The level is over. */
  static readonly MVC_Show_Result: EventName<[isWon: boolean]> = 'MVC_Show_Result';
  /** The player has reached a checkpoint: opens the window that offers to save there. */
  static readonly MVC_Save_Window = 'MVC_Save_Window';
  /** The player has saved at a checkpoint by watching a video. */
  static readonly MVC_Save_Success = 'MVC_Save_Success';
  /** Moves the player back to the last checkpoint. */
  static readonly MVC_Go_Save = 'MVC_Go_Save';
  /** The player's long arm has grabbed a person. */
  static readonly MVC_Get_Ren: EventName<[person: DisplayObject, player: DisplayObject]> = 'MVC_Get_Ren';
  /** The button for walking left was pressed or released. */
  static readonly MVC_LEFT: EventName<[isPressed: boolean]> = 'MVC_LEFT';
  /** The button for walking right was pressed or released. */
  static readonly MVC_RIGHT: EventName<[isPressed: boolean]> = 'MVC_RIGHT';
  /** Zorerav: the jump button was pressed or released. */
  static readonly MVC_JUMP_BTN: EventName<[isPressed: boolean]> = 'MVC_JUMP_BTN';

  // Frog
  /** The number of frogs has changed. */
  static readonly MVC_numItems_frog = 'MVC_numItems_frog';
  /** The player has unlocked a level. */
  static readonly MVC_unLock_Level = 'MVC_unLock_Level';
  /** Not used. */
  static readonly MVC_Moth_Out = 'MVC_Moth_Out';
  /** A frog has been removed. */
  static readonly MVC_delete_frog: EventName<[uuid: string]> = 'MVC_delete_frog';

  // ZezOzovud
  /** The contents of the bag have changed. */
  static readonly MVC_BAG_CHANGE = 'MVC_BAG_CHANGE';
  /** An attack of the player or a pet hits everything within `range`. `side` is 1 for right, -1 for left. */
  static readonly MVC_Player_ATKEnd: EventName<[x: number, side: number, range: number, damage: number]> =
    'MVC_Player_ATKEnd';
  /** The player takes this item from the bag, or nothing if it is null. */
  static readonly MVC_USE_PROP: EventName<[stack: object | null]> = 'MVC_USE_PROP';
  /** Doubles attack (`boost` 0) or income (`boost` 1) for this time. */
  static readonly MVC_Video_Reward: EventName<[boost: number, minutes: number]> = 'MVC_Video_Reward';
  /** The player attacks with the equipped weapon while the button is pressed. */
  static readonly MVC_GOD_ATTACK_HOLD: EventName<[isPressed: boolean]> = 'MVC_GOD_ATTACK_HOLD';

  // Dav
  /** The player has bought goods. */
  static readonly MVC_Buy_Goods = 'MVC_Buy_Goods';
  /** The player has sold goods. */
  static readonly MVC_SELL_GOODS = 'MVC_SELL_GOODS';
  /** The player's coins in Dav have changed. */
  static readonly MVC_CASHMAO_CHANGE = 'MVC_CASHMAO_CHANGE';
  /** Goods were removed from the backpack. */
  static readonly MVC_DEL_PACKAGE = 'MVC_DEL_PACKAGE';
  /** The boss has hit the cat. */
  static readonly MVC_Boss_Atk: EventName<[cat: object, damage: number]> = 'MVC_Boss_Atk';
  /** The plane has dropped the cat at this position. */
  static readonly MVC_FJ_MOVE_END: EventName<[x: number, y: number]> = 'MVC_FJ_MOVE_END';
  /** Not used. */
  static readonly MVC_REMOVE_ENEMY = 'MVC_REMOVE_ENEMY';
  /** Goods were moved from the backpack to the warehouse. */
  static readonly MVC_BAG_IN_CK = 'MVC_BAG_IN_CK';
  /** A melee attack on an area of the map. */
  static readonly MVC_Dao_Atk: EventName<[area: Box, damage: number]> = 'MVC_Dao_Atk';
  /** The player has picked up a gift box and watched its video. `kind` is 0 for full health, 1 for a gun. */
  static readonly MVC_GAME_MAP_GIFT: EventName<[kind: number]> = 'MVC_GAME_MAP_GIFT';
  /** Switches to gun 1 or 2. */
  static readonly MVC_GUN_CHANGE: EventName<[hand: number]> = 'MVC_GUN_CHANGE';
  /** Goods were moved from the warehouse to the backpack. */
  static readonly MVC_IN_BAG = 'MVC_IN_BAG';
  /** The player has chosen another map for the next raid. */
  static readonly MVC_MAP_CHANGED = 'MVC_MAP_CHANGED';
  /** The player uses a medicine. */
  static readonly MVC_USE_Drug: EventName<[drug: Drug]> = 'MVC_USE_Drug';
  /** The player's equipment has changed. */
  static readonly MVC_Wear_EQ = 'MVC_Wear_EQ';
  /** A raid is about to start. */
  static readonly MVC_Mao_GAME_START = 'MVC_Mao_GAME_START';
  /** The raid is over, and the player returns to the base. */
  static readonly MVC_Mao_GO_HOME = 'MVC_Mao_GO_HOME';
  /** The player moves goods from a crate into the backpack. */
  static readonly MVC_Mao_PICK_GOODS: EventName<[type: number, id: number, count: number]> =
    'MVC_Mao_PICK_GOODS';
  /** The mecha dashes. */
  static readonly MVC_JJ_FLY = 'MVC_JJ_FLY';

  // ZavIrov
  /** The player has pressed the button of a skill. `MVC_CREATE_SKILL` follows if the skill can be used. */
  static readonly MVc_USE_SKILL: EventName<[skill: number]> = 'MVc_USE_SKILL';
  /** A skill is used and its mana has been paid. `cooldown` is in seconds. */
  static readonly MVC_CREATE_SKILL: EventName<
    [skill: number, attack: number, level: number, cooldown: number]
  > = 'MVC_CREATE_SKILL';
  /** Everything in this area is hit once by the skill object `by`. */
  static readonly MVC_SKILL_ATK: EventName<
    [by: object, x: number, y: number, width: number, height: number]
  > = 'MVC_SKILL_ATK';
  /** The contents of the bag have changed. DouLuo uses this event, too. */
  static readonly MVC_BAG_CHANGED = 'MVC_BAG_CHANGED';
  /** The player has taken an item out of a box. */
  static readonly MVC_BOX_GET: EventName<[item: object]> = 'MVC_BOX_GET';
  /** An enemy has hit the player. `attack` is the damage before the player's defence reduces it. */
  static readonly MVC_ENEMY_ATK: EventName<[attack: number]> = 'MVC_ENEMY_ATK';
  /** An enemy has died at (x, y) and leaves this experience there. */
  static readonly MVC_XX_ENEMY_DEAD: EventName<[enemy: DisplayObject, exp: number, x: number, y: number]> =
    'MVC_XX_ENEMY_DEAD';
  /** The player uses a potion from the bag. */
  static readonly MVC_URE_PROP: EventName<[item: object]> = 'MVC_URE_PROP';
  /** The player has picked up experience. */
  static readonly MVC_ADD_EXP = 'MVC_ADD_EXP';
  /** The player's experience has changed. */
  static readonly MVC_ZAVIROV_EXP_CHANGE = 'MVC_ZAVIROV_EXP_CHANGE';

  // DouLuo
  /** The player has selected an item in the bag. */
  static readonly MVC_SELECT_PROP: EventName<[prop: object | null]> = 'MVC_SELECT_PROP';
  /** The item that the player now holds. */
  static readonly MVC_DL_SET_PROP: EventName<[prop: object | null]> = 'MVC_DL_SET_PROP';
  /** The player uses the held item: attacks with a weapon, drinks a potion or absorbs a soul. */
  static readonly MVC_DL_ATK_TOUCH = 'MVC_DL_ATK_TOUCH';
  /** An attack of the player hits every monster in the area. */
  static readonly MVC_DL_PLAYER_ATK: EventName<[damage: number, area: Box]> = 'MVC_DL_PLAYER_ATK';
  /** A monster attacks the player. `x` and `y` are the position of the monster. */
  static readonly MVC_MONSTOR_ATK: EventName<[damage: number, x: number, y: number]> = 'MVC_MONSTOR_ATK';
  /** A monster has died at (x, y). `area` is the index of its area on the map. */
  static readonly MVC_MONSTOR_DIE: EventName<[area: number, row: DLguai, x: number, y: number]> =
    'MVC_MONSTOR_DIE';
  /** Revives the player. `where` is 0 for the start of the map, 1 for the place of death. */
  static readonly MVC_DL_RELIFE: EventName<[where: number]> = 'MVC_DL_RELIFE';
  /** The player has thrown away the whole stack. */
  static readonly MVC_DL_DROP_PROP: EventName<[prop: object]> = 'MVC_DL_DROP_PROP';
  /** An attribute of the player has changed. */
  static readonly MVC_SX_CHANGED = 'MVC_SX_CHANGED';

  // Razorora
  /** The jump button was pressed. */
  static readonly MVC_PLAYER_JUMP = 'MVC_PLAYER_JUMP';
  /** The roll button was pressed. */
  static readonly MVC_PLAYER_ROLL = 'MVC_PLAYER_ROLL';
  /** The button of this skill was pressed. */
  static readonly MVC_PLAYER_SKILL: EventName<[skill: AnnoSkill]> = 'MVC_PLAYER_SKILL';
  /** A skill object has disappeared. */
  static readonly MVC_DEL_SKILL: EventName<[skill: object]> = 'MVC_DEL_SKILL';
  /** The player has unlocked a role. */
  static readonly MVC_UNLOCK_ROLE = 'MVC_UNLOCK_ROLE';
  /** The player's coins in Razorora have changed. */
  static readonly MVC_CASHCM_CHANGE = 'MVC_CASHCM_CHANGE';
  /** An explosion is over. */
  static readonly MVC_REMOVE_EXPLOSION: EventName<[explosion: object]> = 'MVC_REMOVE_EXPLOSION';
  /** A dash has hit an enemy, so the series of attacks after it begins. */
  static readonly MVC_TJ_HK = 'MVC_TJ_HK';
  /** A fighter uses a skill at (x, y). `direction` is 1 for right, -1 for left. */
  static readonly MVC_CREATE_SKILL1: EventName<
    [skill: AnnoSkill, x: number, y: number, camp: number, direction: number]
  > = 'MVC_CREATE_SKILL1';
  /** A projectile explodes at (x, y). */
  static readonly MVC_CREATE_EXPLOSION: EventName<[skill: AnnoSkill, x: number, y: number, camp: number]> =
    'MVC_CREATE_EXPLOSION';
  /** A fighter has died. */
  static readonly MVC_ROLE_DIE: EventName<[camp: number, actor: object]> = 'MVC_ROLE_DIE';
  /** Revives the player. */
  static readonly MVC_ROLE_RELIFE = 'MVC_ROLE_RELIFE';
  /** The jump key was pressed. */
  static readonly MVC_JOYSTICK_JUMP = 'MVC_JOYSTICK_JUMP';

  // DuVu
  /** Attacks with the staff. */
  static readonly MVC_ATK_NORMAL = 'MVC_ATK_NORMAL';
  /** Charges the staff while the button is pressed. */
  static readonly MVC_ATK_SKILL: EventName<[isPressed: boolean]> = 'MVC_ATK_SKILL';
  /** The player has chosen another stance for charged attacks: 0, 1 or 2. */
  static readonly MVC_CHANGE_SKILL: EventName<[stance: number]> = 'MVC_CHANGE_SKILL';
  /** The player has levelled up an attribute. */
  static readonly MVC_MALOSKILL_UP = 'MVC_MALOSKILL_UP';
  /** Dashes. */
  static readonly MVC_ATK_TUIJIN = 'MVC_ATK_TUIJIN';
  /** Drinks from the gourd to restore hit points. */
  static readonly MVC_USE_HULU = 'MVC_USE_HULU';
  /** An attack that hits every opponent in the area. */
  static readonly MVC_CREATE_BULLET: EventName<[isFromPlayer: boolean, damage: number, area: Box]> =
    'MVC_CREATE_BULLET';
  /** The player receives experience for a defeated enemy. */
  static readonly MVC_MALOADD_EXP: EventName<[exp: number]> = 'MVC_MALOADD_EXP';
  /** The player has reached the next level. The card battle uses this event, too. */
  static readonly MVC_UP_LEVEL = 'MVC_UP_LEVEL';
  /** The window with the attributes has closed, so new levels take effect. */
  static readonly MVC_CLOSE_SKILLWIN = 'MVC_CLOSE_SKILLWIN';
  /** The player has died: opens the window that offers a revival. */
  static readonly MVC_RELIFE_WND = 'MVC_RELIFE_WND';
  /** The fight is over: opens the window with the result. */
  static readonly MVC_SHOW_RESULT = 'MVC_SHOW_RESULT';
  /** The player's coins in DuVu have changed. */
  static readonly MVC_MALOCASH_CHANGE = 'MVC_MALOCASH_CHANGE';
  /** Opens the map with this component. */
  static readonly MVC_CHANGE_MAP: EventName<[component: string]> = 'MVC_CHANGE_MAP';
  /** Revives the player. */
  static readonly MVC_MALORELIFE = 'MVC_MALORELIFE';
  /** The player casts a spell: 1 for armour, 2 to stun the enemies. */
  static readonly MVC_USE_SKILL: EventName<[skill: number]> = 'MVC_USE_SKILL';
  /** Stuns all enemies for this time. */
  static readonly MVC_USE_SKILL_SUCCESS: EventName<[ms: number]> = 'MVC_USE_SKILL_SUCCESS';

  // School
  /** The player's coins in the school game have changed. */
  static readonly MVC_SCASH_CHANGE = 'MVC_SCASH_CHANGE';
  /** The player puts a stack into the bag. */
  static readonly MVC_PICK_GOODS: EventName<[stack: object]> = 'MVC_PICK_GOODS';
  /** The player uses a medicine. Sent once for each piece. `drug` is its id. */
  static readonly MVC_USE_GOODS: EventName<[drug: number]> = 'MVC_USE_GOODS';
  /** Starts a run in this mode. */
  static readonly MVC_GAME_MODE: EventName<[mode: number]> = 'MVC_GAME_MODE';
  /** The player hands in the task of the run. */
  static readonly MVC_SUBMIT_TASK = 'MVC_SUBMIT_TASK';
  /** The window with the result of the task has closed. */
  static readonly MVC_RESULT_CLOSE = 'MVC_RESULT_CLOSE';
  /** A monster has hit the player. */
  static readonly MVC_MONSTER_ATK: EventName<[damage: number]> = 'MVC_MONSTER_ATK';
  /** A monster has died. `row` is its row in the table. */
  static readonly MVC_MONSTER_DEAD: EventName<[monster: DisplayObject, row: SchoolMonster]> =
    'MVC_MONSTER_DEAD';
  /** The player has died. */
  static readonly MVC_PLAYER_DEAD = 'MVC_PLAYER_DEAD';
  /** Revives the player, or ends the run if `revives` is false. */
  static readonly MVC_RE_LIFE: EventName<[revives: boolean]> = 'MVC_RE_LIFE';
  /** The player drops goods from the bag. */
  static readonly MVC_DROP_GOODS: EventName<[id?: number, count?: number]> = 'MVC_DROP_GOODS';
  /** Equips a gun or a dress. */
  static readonly MVC_EQUIP: EventName<[id: number]> = 'MVC_EQUIP';
  /** The player fires a gun. `gun` is its id, `side` is 1 for right, -1 for left. */
  static readonly MVC_SHOOT: EventName<[gun: number, side: number]> = 'MVC_SHOOT';

  // RirUzav
  /** The player's coins in RirUzav have changed. */
  static readonly MVC_RIRUZAVCASH_CHANGE = 'MVC_RIRUZAVCASH_CHANGE';
  /** Opens the map with this id. */
  static readonly MVC_RIRUZAVCHANGE_MAP: EventName<[map: number]> = 'MVC_RIRUZAVCHANGE_MAP';
  /** A skill was levelled up. */
  static readonly MVC_SKILL_LEVEL_UP = 'MVC_SKILL_LEVEL_UP';
  /** A rod was levelled up. */
  static readonly MVC_ROD_LEVEL_UP = 'MVC_ROD_LEVEL_UP';
  /** The player uses the rod. `action` is a `RodAction`. */
  static readonly MVC_ROD_ACTION: EventName<[action: number]> = 'MVC_ROD_ACTION';
  /** The player has learnt a skill. */
  static readonly MVC_UNLOCK_SKILL = 'MVC_UNLOCK_SKILL';
  /** The player has sold fish with this id. */
  static readonly MVC_SELL_FISH: EventName<[fish: number]> = 'MVC_SELL_FISH';
  /** The player has received a rod. */
  static readonly MVC_UNLOCK_ROD = 'MVC_UNLOCK_ROD';
  /** The player has started a skill, so the camera shows the player. */
  static readonly MVC_SKILL_SUCCESS = 'MVC_SKILL_SUCCESS';
  /** The player has caught a fish. */
  static readonly MVC_FISH_GET: EventName<[fish: RirUzavFish]> = 'MVC_FISH_GET';
  /** The player has equipped another rod. */
  static readonly MVC_CHANGE_ROD = 'MVC_CHANGE_ROD';
  /** The player has unlocked a skin. */
  static readonly MVC_UNLOCK_SKIN = 'MVC_UNLOCK_SKIN';
  /** The player has chosen another skin. */
  static readonly MVC_USE_SKIN = 'MVC_USE_SKIN';
  /** The hooked fish is hit. */
  static readonly MVC_FISH_BEATK: EventName<[damage: number]> = 'MVC_FISH_BEATK';
  /** The line has broken, and the fish escapes. */
  static readonly MVC_FISH_RUN = 'MVC_FISH_RUN';
  /** The player uses a skill by pressing this button. */
  static readonly MVC_RIRUZAV_USE_SKILL: EventName<[skill: RirUzavSkill, button: DisplayObject]> =
    'MVC_RIRUZAV_USE_SKILL';
  /** The player has reached the next level. */
  static readonly MVC_RIRUZAV_LEVEL_UP = 'MVC_RIRUZAV_LEVEL_UP';

  // DivaZave
  /** A dive begins: the hook goes down. */
  static readonly MVC_FISHING = 'MVC_FISHING';
  /** The hook returns to this position. */
  static readonly MVC_HOOK_RETRACT: EventName<[home: PointData]> = 'MVC_HOOK_RETRACT';
  /** The hook is back at the boat. */
  static readonly MVC_HOOK_RETRACT_END = 'MVC_HOOK_RETRACT_END';
  /** The number of fish in the boat has changed. Each map has its own boat. */
  static readonly MVC_FISH_NUM_CHANGE: EventName<[map: number]> = 'MVC_FISH_NUM_CHANGE';
  /** Level of the caught fish. */
  static readonly MVC_FISH_CATCH: EventName<[level: number]> = 'MVC_FISH_CATCH';
  /** Continues with the next fish on the cutting board. */
  static readonly MVC_FISH_NEXT_SK = 'MVC_FISH_NEXT_SK';
  /** Leaves the cutting board. */
  static readonly MVC_FISH_OUT_CABIN = 'MVC_FISH_OUT_CABIN';
  /** The player has cut up all fish and receives these coins. */
  static readonly MVC_FISH_CLEAR_FISH: EventName<[coins: number]> = 'MVC_FISH_CLEAR_FISH';
  /** The player may try a better knife for watching a video. */
  static readonly MVC_VIDEO_KNIFE = 'MVC_VIDEO_KNIFE';
  /** The amount of bait for a map has changed. */
  static readonly MVC_BAIT_NUM_CHANGE: EventName<[map: number]> = 'MVC_BAIT_NUM_CHANGE';
  /** Opens the map with this number. */
  static readonly MVC_KILLLFISH_CHANGE_MAP: EventName<[map: number]> = 'MVC_KILLLFISH_CHANGE_MAP';
  /** Bonuses for the next dive: extra levels of the rod and the hook, and 1 in `ball` for a ball. */
  static readonly MVC_FISH_VIDEO_PROPERTY: EventName<[rod: number, hook: number, ball: number]> =
    'MVC_FISH_VIDEO_PROPERTY';
  /** Empties the table of the chemistry lab. */
  static readonly MVC_RESTART = 'MVC_RESTART';
  /** Turns the hook. */
  static readonly MVC_DIRECTION: EventName<[direction: number]> = 'MVC_DIRECTION';
  /** The number of pieces of meat for a map has changed. */
  static readonly MVC_FISH_MEAT_CHANGE: EventName<[map: number]> = 'MVC_FISH_MEAT_CHANGE';

  // Chemistry. The first three events are sent when a finger touches the lab table
  /** A finger has touched the table. */
  static readonly MVC_SCREEN_CLICK_DOWN = 'MVC_SCREEN_CLICK_DOWN';
  /** The finger has moved. */
  static readonly MVC_SCREEN_CLICK_MOVE = 'MVC_SCREEN_CLICK_MOVE';
  /** The finger was lifted. */
  static readonly MVC_SCREEN_CLICK_UP = 'MVC_SCREEN_CLICK_UP';
  /** The player has pressed an object on the table. */
  static readonly MVC_EQUIPMENT_TOUCH: EventName<[object: DisplayObject]> = 'MVC_EQUIPMENT_TOUCH';
  /**
   * The player has released an object. `held` is the chemical in it. For a candle, `burns` is 1 while it burns, else 0.
   */
  static readonly MVC_EQUIPMENT_MOVE_END: EventName<
    [kind: number, object: DisplayObject, held: Chemical | null, burns?: number]
  > = 'MVC_EQUIPMENT_MOVE_END';
  /** Removes the cap that belongs to a removed lamp or bottle. Both have the same `pair` number. */
  static readonly MVC_EQUIPMENT_DELETE: EventName<[pair: number]> = 'MVC_EQUIPMENT_DELETE';
  /** Adds a match to the table. */
  static readonly MVC_CREATE_MATCH: EventName<[x: number, y: number]> = 'MVC_CREATE_MATCH';
  /** Sent in every step while a match moves. */
  static readonly MVC_MATCH_MOVE: EventName<[match: DisplayObject]> = 'MVC_MATCH_MOVE';
  /** Adds the cap that was taken off a lamp. Both have the same `pair` number. */
  static readonly MVC_CREATE_ALCOHOL_LAMP: EventName<[lamp: DisplayObject, pair: number, kind: 1]> =
    'MVC_CREATE_ALCOHOL_LAMP';
  /** The player has released the cap of a lamp. If it is on the lamp, it puts out the flame. */
  static readonly MVC_CAP_ALCOHOL_MOVE_END: EventName<[cap: DisplayObject, pair: number]> =
    'MVC_CAP_ALCOHOL_MOVE_END';
  /** Sent once per second by every burning lamp. */
  static readonly MVC_FIRE: EventName<[flame: DisplayObject]> = 'MVC_FIRE';
  /** Adds the cap that was taken off a bottle. `kind` is 2 for a bottle of solids. */
  static readonly MVC_CREATE_CAP_BOTTLE: EventName<[bottle: DisplayObject, pair: number, kind?: 2]> =
    'MVC_CREATE_CAP_BOTTLE';
  /** The player has released the cap of a bottle. If it is on the bottle, it closes it. */
  static readonly MVC_CAP_BOTTLE_MOVE_END: EventName<[cap: DisplayObject, pair: number]> =
    'MVC_CAP_BOTTLE_MOVE_END';
  // The next three are called "put bottle", but the tool takes something out of the bottle.
  /** The dropper takes a liquid from a bottle. */
  static readonly MVC_TESTTUBE_PUT_BOTTLE: EventName<
    [bottle: DisplayObject, dropper: DisplayObject, chemical: Chemical]
  > = 'MVC_TESTTUBE_PUT_BOTTLE';
  /** The spoon takes a powder from a bottle. */
  static readonly MVC_MEDICINESPOON_PUT_BOTTLE: EventName<
    [bottle: DisplayObject, spoon: DisplayObject, chemical: Chemical]
  > = 'MVC_MEDICINESPOON_PUT_BOTTLE';
  /** The tweezers take a lump from a bottle. */
  static readonly MVC_RUBBERDROPPER_PUT_BOTTLE: EventName<
    [bottle: DisplayObject, tweezers: DisplayObject, chemical: Chemical]
  > = 'MVC_RUBBERDROPPER_PUT_BOTTLE';
  /** The tool is emptied into the vessel. */
  static readonly MVC_CHEMICALS_PUT_BOTTLE: EventName<
    [kind: number, vessel: DisplayObject, tool: DisplayObject]
  > = 'MVC_CHEMICALS_PUT_BOTTLE';
  /** The dropper releases a drop. `held` is the liquid in it. */
  static readonly MVC_RUBBER_DROPPER_OUT: EventName<[dropper: DisplayObject, held: Chemical | null]> =
    'MVC_RUBBER_DROPPER_OUT';
  /** A vessel explodes. */
  static readonly MVC_EXPLODE: EventName<[vessel: DisplayObject]> = 'MVC_EXPLODE';

  // ChineseFishing
  /** `direction` is 0 to stop, 1 for left, 2 for right. */
  static readonly MVC_BTN_MOUSE: EventName<[direction: number]> = 'MVC_BTN_MOUSE';
  /** The button that lowers the hook was pressed or released. */
  static readonly MVC_THROW_ROD: EventName<[isPressed: boolean]> = 'MVC_THROW_ROD';
  /** The hook has caught a fish. */
  static readonly MVC_CFISH_CATCH: EventName<[fish: ChineseFish]> = 'MVC_CFISH_CATCH';
  /** Position of the hook on the stage, sent in every step while it is in the water. */
  static readonly MVC_ROD_POS: EventName<[hook: PointData]> = 'MVC_ROD_POS';
  /** The tools that the player has for this trip. */
  static readonly MVC_GET_TOOlS: EventName<[tools: readonly ChineseProp[]]> = 'MVC_GET_TOOlS';
  /** A fish has been pulled into the boat. */
  static readonly MVC_FISH_TO_SHIP: EventName<[fish: ChineseFish]> = 'MVC_FISH_TO_SHIP';
  /** The player receives more time for watching a video. */
  static readonly MVC_ADD_GAME_TIME = 'MVC_ADD_GAME_TIME';
  /** The player's coins in ChineseFishing have changed. */
  static readonly MVC_CFISH_COIN_CHANGE = 'MVC_CFISH_COIN_CHANGE';

  // ZaRUD
  /** The player's coins in ZaRUD have changed. */
  static readonly MVC_ZARUD_COIN_CHANGE = 'MVC_ZARUD_COIN_CHANGE';
  /** The player's level or experience has changed. */
  static readonly MVC_ZARUD_EXP_CHANGE: EventName<[level: ZaRUDRole, exp: number]> = 'MVC_ZARUD_EXP_CHANGE';
  /** The attack button is pressed or held. */
  static readonly MVC_ZARUD_TOUCH_ATTACK = 'MVC_ZARUD_TOUCH_ATTACK';
  /** An attack of the player hits every monster in the area. */
  static readonly MVC_ZARUD_PLAYER_ATTACK: EventName<[area: Box, damage: number]> = 'MVC_ZARUD_PLAYER_ATTACK';
  /** A monster that was hit hurts the player. */
  static readonly MVC_ZARUD_MONSTER_ATTACK: EventName<[damage: number]> = 'MVC_ZARUD_MONSTER_ATTACK';
  /** A monster has died. `row` is its row in the table. */
  static readonly MVC_ZARUD_MONSTER_DEAD: EventName<[row: ZaRUDMonster, monster: DisplayObject]> =
    'MVC_ZARUD_MONSTER_DEAD';
  /** The player has chosen other pets. */
  static readonly MVC_ZARUD_PET_CHANGE = 'MVC_ZARUD_PET_CHANGE';
  /** The player has opened an egg, so the next one costs more. */
  static readonly MVC_ZARUD_EGG_KNOCKED = 'MVC_ZARUD_EGG_KNOCKED';
  /** Shows the damage that the player or a monster has taken, at (x, y). */
  static readonly MVC_ZARUD_SUB_HP: EventName<
    [x: number, y: number, damage: number, victim?: DisplayObject]
  > = 'MVC_ZARUD_SUB_HP';
  /** `isDoubled` is 1 while the value with this tag is doubled, else 0. */
  static readonly MVC_ZARUD_EVENT_STATE_CHANGE: EventName<[tag: string, isDoubled: number]> =
    'MVC_ZARUD_EVENT_STATE_CHANGE';

  // DarevoriReziv
  /** The building in front of which the hero is, or null. Sent in every step. */
  static readonly MVC_UIWORD_BUILDING_EVENT: EventName<[building: string | null]> =
    'MVC_UIWORD_BUILDING_EVENT';
  /** The player's coins in DarevoriReziv have changed. */
  static readonly MVC_UIWORD_COIN_CHANGE = 'MVC_UIWORD_COIN_CHANGE';
  /** The player leaves the level and returns to the town. */
  static readonly MVC_UIWORD_PAUSE_BACK = 'MVC_UIWORD_PAUSE_BACK';
  /** An attack that hits an area. */
  static readonly MVC_UIWORD_CREATE_BULLET: EventName<
    [
      x: number,
      y: number,
      width: number,
      height: number,
      weapon: number,
      direction: number,
      attack: number,
      camp: number,
    ]
  > = 'MVC_UIWORD_CREATE_BULLET';
  /** Revives the player. */
  static readonly MVC_UIWORD_REVIVE = 'MVC_UIWORD_REVIVE';
  /** The contents of the bag have changed. */
  static readonly MVC_UIWORD_BAG_CHANGE = 'MVC_UIWORD_BAG_CHANGE';
  /** The player starts this level. */
  static readonly MVC_UIWORD_ENTER_LEVEL: EventName<[level: UiWorldLevelWnd]> = 'MVC_UIWORD_ENTER_LEVEL';
  /** A button of the game was pressed. `button` is a `UwButtonKind`. */
  static readonly MVC_UIWORD_EVENT: EventName<[button: number]> = 'MVC_UIWORD_EVENT';
  /** The player has equipped a weapon or armour. */
  static readonly MVC_UIWORD_WEAR_EQUIP = 'MVC_UIWORD_WEAR_EQUIP';

  // RivivuZivo. With two players, events about one of them end with that player's role index
  /** The cash or the diamonds of a player have changed. */
  static readonly MVC_RivivuZivo_MONEY = 'MVC_RivivuZivo_MONEY';
  /** The contents of a player's bag have changed. */
  static readonly MVC_RivivuZivo_BAG = 'MVC_RivivuZivo_BAG';
  /** The run is over. `hasLoot` is false if the player has lost everything found in it. */
  static readonly MVC_RivivuZivo_HOME: EventName<[hasLoot: boolean]> = 'MVC_RivivuZivo_HOME';
  /** The weapon that the player now holds. */
  static readonly MVC_RivivuZivo_WEAPON: EventName<[weapon: RivivuZivoEq | null] | [role: number]> =
    'MVC_RivivuZivo_WEAPON';
  /** A player shoots from (x, y). `angle` is in radians. */
  static readonly MVC_RivivuZivo_SHOOT: EventName<
    [x: number, y: number, damage: number, angle: number, camp: number]
  > = 'MVC_RivivuZivo_SHOOT';
  /** Shows the damage that a player or an enemy has taken, at (x, y). */
  static readonly MVC_RivivuZivo_SHOW_HURT: EventName<
    [x: number, y: number, damage: number, victim?: DisplayObject]
  > = 'MVC_RivivuZivo_SHOW_HURT';
  /** The boss has died. */
  static readonly MVC_RivivuZivo_BOSS_DESTROY = 'MVC_RivivuZivo_BOSS_DESTROY';
  /** A player has levelled up. */
  static readonly MVC_RivivuZivo_PLAYER_LEVEL_UP = 'MVC_RivivuZivo_PLAYER_LEVEL_UP';
  /** The player has exchanged goods for a skin. */
  static readonly MVC_RivivuZivo_SPECIAL_SKIN = 'MVC_RivivuZivo_SPECIAL_SKIN';
  /** Not used. */
  static readonly MVC_RivivuZivo_BULLET_HIT = 'MVC_RivivuZivo_BULLET_HIT';
  /** The attack button is pressed or held. */
  static readonly MVC_RivivuZivo_ATTACK = 'MVC_RivivuZivo_ATTACK';
  /** The box next to the player, or null. Sent in every step. */
  static readonly MVC_RivivuZivo_BOX: EventName<[box?: object | null, role?: number]> = 'MVC_RivivuZivo_BOX';
  /** A bullet has hit something or has left the map. */
  static readonly MVC_RivivuZivo_BULLET_DESTROY: EventName<[bullet: DisplayObject]> =
    'MVC_RivivuZivo_BULLET_DESTROY';
  /** An enemy has died. */
  static readonly MVC_RivivuZivo_DESTROY_ENEMY: EventName<[enemy: DisplayObject]> =
    'MVC_RivivuZivo_DESTROY_ENEMY';
  /** `role` is the index of the attacked player, `enemy` the index of the attacker. */
  static readonly MVC_RivivuZivo_ENEMY_ATTACK: EventName<[damage: number, role?: number, enemy?: number]> =
    'MVC_RivivuZivo_ENEMY_ATTACK';
  /** A player has attacked. Enemies in range take the damage. */
  static readonly MVC_RivivuZivo_PLAYER_ATTACK: EventName<[damage: number] | [role: number, damage: number]> =
    'MVC_RivivuZivo_PLAYER_ATTACK';
  /** Revives the player. */
  static readonly MVC_RivivuZivo_REVIVE = 'MVC_RivivuZivo_REVIVE';
  /** Shows the effect of an enemy's death at (x, y). */
  static readonly MVC_RivivuZivo_SHOW_DEATH: EventName<[x: number, y: number]> = 'MVC_RivivuZivo_SHOW_DEATH';
  /** Whether the player is in the area that takes them home after a countdown. Sent when this changes. */
  static readonly MVC_RivivuZivo_SHOW_HOME_TIME: EventName<[isThere: boolean, role?: number]> =
    'MVC_RivivuZivo_SHOW_HOME_TIME';
  /** A box is empty. */
  static readonly MVC_RivivuZivo_REMOVE_BOX: EventName<[box: number]> = 'MVC_RivivuZivo_REMOVE_BOX';

  // Mining
  /** The counter in front of which the miner is, if any. Sent in every step. */
  static readonly MVC_ORE_NPC_INTERACT: EventName<[counter?: string]> = 'MVC_ORE_NPC_INTERACT';
  /** The player's coins in Mining have changed. */
  static readonly MVC_ORE_CASH_CHANGE = 'MVC_ORE_CASH_CHANGE';
  /** The contents of the bag have changed. */
  static readonly MVC_ORE_BAG_CHANGE = 'MVC_ORE_BAG_CHANGE';
  /** The digging button is pressed or held. */
  static readonly MVC_ORE_ATTACK = 'MVC_ORE_ATTACK';
  /** The jump button was pressed. */
  static readonly MVC_ORE_Jump = 'MVC_ORE_Jump';
  /** The player has equipped another tool. */
  static readonly MVC_ORE_EQUIP_TOOL = 'MVC_ORE_EQUIP_TOOL';
  /** The player has chosen mine 1, 2 or 3. */
  static readonly MVC_ORE_SELECT_MAP: EventName<[map: number]> = 'MVC_ORE_SELECT_MAP';

  // HjmWorld. With two players, events about one of them end with that player's role index
  /** Drops one piece for each id in `ids`. In trial mode, the payload begins with the defeated monster. */
  static readonly MVC_Hjmw_KILL_DROP_ITEM: EventName<
    | [x: number, y: number, ids: readonly number[], coins?: number, diamonds?: number]
    | [monster: object, x: number, y: number, ids: readonly number[], coins?: number, diamonds?: number]
  > = 'MVC_Hjmw_KILL_DROP_ITEM';
  /** The coins or the diamonds of a player have changed. */
  static readonly MVC_Hjmw_COIN_CHANGE = 'MVC_Hjmw_COIN_CHANGE';
  /** The contents of the bag have changed, in the games for one player. */
  static readonly MVC_Hjmw_BAG_CHANGE = 'MVC_Hjmw_BAG_CHANGE';
  /** Not used. */
  static readonly MVC_Hjmw_SPECIAL_BUILD = 'MVC_Hjmw_SPECIAL_BUILD';
  /** Revives the player. */
  static readonly MVC_Hjmw_REVIVE = 'MVC_Hjmw_REVIVE';
  /** The sprint button was pressed. */
  static readonly MVC_Hjmw_SPRINT = 'MVC_Hjmw_SPRINT';
  /** Revives the player at the centre of the map. */
  static readonly MVC_Hjmw_BIRTH = 'MVC_Hjmw_BIRTH';
  /** A player holds nothing any more, so no item in the bag is selected. */
  static readonly MVC_Hjmw_CLEAR_BAG_SELECT = 'MVC_Hjmw_CLEAR_BAG_SELECT';
  /** The experience of a player has changed. Only the world for two players sends `role`. */
  static readonly MVC_Hjmw_EXP_CHANGE: EventName<[role?: number]> = 'MVC_Hjmw_EXP_CHANGE';
  /** A player has reached the next level. */
  static readonly MVC_Hjmw_LEVEL_UP = 'MVC_Hjmw_LEVEL_UP';
  /** A player has received ores for watching a video. */
  static readonly MVC_Hjmw_VIDEO_ORE_SUCCESS = 'MVC_Hjmw_VIDEO_ORE_SUCCESS';
  /** The contents of a bag have changed, in the world for two players. */
  static readonly MVC_HjmwDB_BAG_CHANGE: EventName<[role: number]> = 'MVC_HjmwDB_BAG_CHANGE';
  /** The contents of the shared warehouse have changed. */
  static readonly MVC_HjmwDB_WAREHOUSE_CHANGE = 'MVC_HjmwDB_WAREHOUSE_CHANGE';
  /** A player has died in the world for two players: opens the panel that offers a revival. */
  static readonly MVC_HjmwDB_RELIFE = 'MVC_HjmwDB_RELIFE';
  /** `isHeld` is true if the attack repeats because the button is held down. */
  static readonly MVC_Hjmw_ATTACK_BUTTON_CLICK: EventName<[isHeld?: boolean, role?: number]> =
    'MVC_Hjmw_ATTACK_BUTTON_CLICK';
  /** A monster has hit a player. */
  static readonly MVC_Hjmw_MONSTER_ATTACK: EventName<[damage: number] | [role: number, damage: number]> =
    'MVC_Hjmw_MONSTER_ATTACK';
  /** An attack of a player hits everything in the area. */
  static readonly MVC_Hjmw_PLAYER_ATTACK: EventName<[area: Box, damage: number, role?: number]> =
    'MVC_Hjmw_PLAYER_ATTACK';
  /** The player selects a tool to hold. */
  static readonly MVC_Hjmw_TOUCH_TOOL: EventName<[tool: HjmWorldTool, role?: number]> = 'MVC_Hjmw_TOUCH_TOOL';

  // HjmWorld ore mode
  /** Not used. */
  static readonly MVC_HjmwORE_NPC_INTERACT = 'MVC_HjmwORE_NPC_INTERACT';
  /** The ores that were mined in this run have changed. */
  static readonly MVC_HjmwORE_BAG_CHANGE = 'MVC_HjmwORE_BAG_CHANGE';
  /** Not used. */
  static readonly MVC_HjmwORE_EQUIP_TOOL = 'MVC_HjmwORE_EQUIP_TOOL';
  /** The player has chosen mine 1, 2 or 3. */
  static readonly MVC_HjmwORE_SELECT_MAP: EventName<[map: number]> = 'MVC_HjmwORE_SELECT_MAP';
  /** The jump button was pressed. */
  static readonly MVC_HjmwORE_Jump = 'MVC_HjmwORE_Jump';
  /** The player has closed the window with the result of the run. */
  static readonly MVC_HjmwORE_END_MINING = 'MVC_HjmwORE_END_MINING';
}
