/**
 * The names of the events on the bus, by area. The value of each is its own name, to the letter: names that
 * differ only in case are different events. Above a name stands its payload, where it has one; a question mark
 * stands behind what not every sender adds.
 */
export class EventNames {
  // Shared flow and input
  /** [angle in radians, or Number.MAX_VALUE on release; more by the joystick] */
  static readonly MVC_JOYSTICK_MOVE = 'MVC_JOYSTICK_MOVE';
  static readonly MVC_POWER = 'MVC_POWER';
  /** Once more. [whether it was won] in the platformers, otherwise nothing */
  static readonly MVC_REGAME = 'MVC_REGAME';
  static readonly MVC_REGAME_FREE = 'MVC_REGAME_FREE';
  /** [map index] from the sea fishing, otherwise nothing */
  static readonly MVC_CASH_CHANGE = 'MVC_CASH_CHANGE';
  static readonly MVC_GO_HOME = 'MVC_GO_HOME';
  /** { x, y }: how far a second finger has moved */
  static readonly MVC_MOUSE_MOVE = 'MVC_MOUSE_MOVE';

  // Card battle, villager duel and Dav battle
  /** [whether he gets up] in a raid, otherwise nothing: he does */
  static readonly MVC_GAME_FELIFE = 'MVC_GAME_FELIFE';
  static readonly MVC_GAME_ZY_GIFT = 'MVC_GAME_ZY_GIFT';
  static readonly MVC_JUMP = 'MVC_JUMP';
  static readonly MVC_ATK_UP = 'MVC_ATK_UP';
  static readonly MVC_ATK = 'MVC_ATK';
  /**
   * A blow or a shot is on its way.
   * Card battle: [x, y, width, height, card or attack, camp]
   * Duel: [skill id, angle, x, y, camp, whether the villager is big]
   * Dav: [damage, gun id, the target or null, { x, y } of the muzzle on the stage, angle of the gun?]
   */
  static readonly MVC_ATK_Create_Bullet = 'MVC_ATK_Create_Bullet';
  static readonly MVC_Del_Bullet = 'MVC_Del_Bullet';
  /** Duel: { win }, the end that it brings. Dav: [the cat]. Otherwise nothing */
  static readonly MVC_Player_Death = 'MVC_Player_Death';
  static readonly MVC_Show_HitNum = 'MVC_Show_HitNum';
  static readonly MVC_NX_CUT_HP = 'MVC_NX_CUT_HP';
  static readonly MVC_Enemy_End = 'MVC_Enemy_End';
  /** [who is hit, damage] */
  static readonly MVC_BULLET_HIT = 'MVC_BULLET_HIT';
  static readonly MVC_GET_YL = 'MVC_GET_YL';
  static readonly MVC_GET_GUN = 'MVC_GET_GUN';
  static readonly MVC_EQ_CARD = 'MVC_EQ_CARD';
  /** [x, y, whom the ball was aimed at]: all others are drawn there */
  static readonly MVC_ZZ_END = 'MVC_ZZ_END';
  /** [eggs left] */
  static readonly MVC_Egg_Num = 'MVC_Egg_Num';
  /**
   * Somebody strikes.
   * Duel: [skill id, angle?]. Dav: [whether the trigger is pulled]. Card battle: nothing
   */
  static readonly MVC_ATK_DOWN = 'MVC_ATK_DOWN';
  /** [the enemy] */
  static readonly MVC_Del_Enemy = 'MVC_Del_Enemy';
  static readonly MVC_GET_CARD = 'MVC_GET_CARD';
  /** Card battle: a card was earned by a video. */
  static readonly MVC_VIDEO_CARD = 'MVC_VIDEO_CARD';
  /** Card battle: the hero has reached a way out; the save tells where it leads. */
  static readonly MVC_IN_MAP = 'MVC_IN_MAP';

  // VaviVivo
  static readonly MVC_SKILL_UP = 'MVC_SKILL_UP';
  /** Another rod is in use. */
  static readonly MVC_Change_Rod = 'MVC_Change_Rod';
  /** [role id] */
  static readonly MVC_Change_Role = 'MVC_Change_Role';
  static readonly MVC_Close_Result = 'MVC_Close_Result';
  /** A rod or coins were got. */
  static readonly MVC_GET_ROD = 'MVC_GET_ROD';
  static readonly MVC_GET_ROLE = 'MVC_GET_ROLE';
  /** A fishing method was learnt or raised. */
  static readonly MVC_Study_Method = 'MVC_Study_Method';
  /** [map id]: the player goes on to a new map */
  static readonly MVC_Change_Map = 'MVC_Change_Map';
  /** [map id]: the fishing window has closed for it */
  static readonly MVC_Open_Map = 'MVC_Open_Map';

  // Zorerav platformers
  /** [x, y] in the level, in every step */
  static readonly MVC_Player_Position = 'MVC_Player_Position';
  /** [whether the level is won] */
  static readonly MVC_Show_Result = 'MVC_Show_Result';
  static readonly MVC_Save_Window = 'MVC_Save_Window';
  static readonly MVC_Save_Success = 'MVC_Save_Success';
  static readonly MVC_Go_Save = 'MVC_Go_Save';
  /** [the person whom an arm has reached, the player], both as they stand in the level */
  static readonly MVC_Get_Ren = 'MVC_Get_Ren';
  /** [pressed] */
  static readonly MVC_LEFT = 'MVC_LEFT';
  /** [pressed] */
  static readonly MVC_RIGHT = 'MVC_RIGHT';
  /** [pressed] */
  static readonly MVC_JUMP_BTN = 'MVC_JUMP_BTN';

  // Frog
  static readonly MVC_numItems_frog = 'MVC_numItems_frog';
  static readonly MVC_unLock_Level = 'MVC_unLock_Level';
  static readonly MVC_Moth_Out = 'MVC_Moth_Out';
  /** [UUID] */
  static readonly MVC_delete_frog = 'MVC_delete_frog';

  // ZezOzovud
  static readonly MVC_BAG_CHANGE = 'MVC_BAG_CHANGE';
  /** [x, 1 to the right or -1 to the left, reach, damage]: a blow of the role or of a pet is over */
  static readonly MVC_Player_ATKEnd = 'MVC_Player_ATKEnd';
  /** [stack of the bag, or null]: it is taken in hand */
  static readonly MVC_USE_PROP = 'MVC_USE_PROP';
  /** [0 for attack or 1 for income, minutes in which it is doubled] */
  static readonly MVC_Video_Reward = 'MVC_Video_Reward';
  /** [pressed]: the weapon in hand strikes while it is */
  static readonly MVC_GOD_ATTACK_HOLD = 'MVC_GOD_ATTACK_HOLD';

  // Dav
  static readonly MVC_Buy_Goods = 'MVC_Buy_Goods';
  static readonly MVC_SELL_GOODS = 'MVC_SELL_GOODS';
  static readonly MVC_CASHMAO_CHANGE = 'MVC_CASHMAO_CHANGE';
  static readonly MVC_DEL_PACKAGE = 'MVC_DEL_PACKAGE';
  /** [the cat, damage] */
  static readonly MVC_Boss_Atk = 'MVC_Boss_Atk';
  /** [x, y]: where the plane puts the cat down */
  static readonly MVC_FJ_MOVE_END = 'MVC_FJ_MOVE_END';
  static readonly MVC_REMOVE_ENEMY = 'MVC_REMOVE_ENEMY';
  static readonly MVC_BAG_IN_CK = 'MVC_BAG_IN_CK';
  /** [area of the map, damage] */
  static readonly MVC_Dao_Atk = 'MVC_Dao_Atk';
  /** [0 for health, 1 for a gun] */
  static readonly MVC_GAME_MAP_GIFT = 'MVC_GAME_MAP_GIFT';
  /** [1 or 2]: the gun that is taken in hand */
  static readonly MVC_GUN_CHANGE = 'MVC_GUN_CHANGE';
  static readonly MVC_IN_BAG = 'MVC_IN_BAG';
  static readonly MVC_MAP_CHANGED = 'MVC_MAP_CHANGED';
  /** [its row] */
  static readonly MVC_USE_Drug = 'MVC_USE_Drug';
  static readonly MVC_Wear_EQ = 'MVC_Wear_EQ';
  /** A raid is about to start. */
  static readonly MVC_Mao_GAME_START = 'MVC_Mao_GAME_START';
  /** The raid is over: back to the base. */
  static readonly MVC_Mao_GO_HOME = 'MVC_Mao_GO_HOME';
  /** [goods type, id, count]: out of a crate, into the package */
  static readonly MVC_Mao_PICK_GOODS = 'MVC_Mao_PICK_GOODS';
  /** The mecha dashes. */
  static readonly MVC_JJ_FLY = 'MVC_JJ_FLY';

  // ZavIrov
  /** [number of the skill]: somebody wants to cast it */
  static readonly MVc_USE_SKILL = 'MVc_USE_SKILL';
  /** [number, the caster's attack, level, seconds until the next one]: it is paid for */
  static readonly MVC_CREATE_SKILL = 'MVC_CREATE_SKILL';
  /** [what strikes, x, y, width, height]: all who stand there are hit once */
  static readonly MVC_SKILL_ATK = 'MVC_SKILL_ATK';
  static readonly MVC_BAG_CHANGED = 'MVC_BAG_CHANGED';
  /** The item that was taken out of a box. */
  static readonly MVC_BOX_GET = 'MVC_BOX_GET';
  /** [attack] */
  static readonly MVC_ENEMY_ATK = 'MVC_ENEMY_ATK';
  /** [the enemy, experience, x, y] */
  static readonly MVC_XX_ENEMY_DEAD = 'MVC_XX_ENEMY_DEAD';
  /** The item that was drunk. */
  static readonly MVC_URE_PROP = 'MVC_URE_PROP';
  /** Experience was picked up. */
  static readonly MVC_ADD_EXP = 'MVC_ADD_EXP';
  static readonly MVC_ZAVIROV_EXP_CHANGE = 'MVC_ZAVIROV_EXP_CHANGE';

  // DouLuo
  /** What was chosen in the bag: { type, data }, as in the following two. */
  static readonly MVC_SELECT_PROP = 'MVC_SELECT_PROP';
  /** It is in hand now. */
  static readonly MVC_DL_SET_PROP = 'MVC_DL_SET_PROP';
  static readonly MVC_DL_ATK_TOUCH = 'MVC_DL_ATK_TOUCH';
  /** [damage, area] */
  static readonly MVC_DL_PLAYER_ATK = 'MVC_DL_PLAYER_ATK';
  /** [damage, x, y of the monster] */
  static readonly MVC_MONSTOR_ATK = 'MVC_MONSTOR_ATK';
  /** [place, row, x, y] */
  static readonly MVC_MONSTOR_DIE = 'MVC_MONSTOR_DIE';
  /** [0 at the start, 1 where he fell] */
  static readonly MVC_DL_RELIFE = 'MVC_DL_RELIFE';
  /** All of it was thrown away. */
  static readonly MVC_DL_DROP_PROP = 'MVC_DL_DROP_PROP';
  static readonly MVC_SX_CHANGED = 'MVC_SX_CHANGED';

  // Razorora
  static readonly MVC_PLAYER_JUMP = 'MVC_PLAYER_JUMP';
  static readonly MVC_PLAYER_ROLL = 'MVC_PLAYER_ROLL';
  /** the skill's row */
  static readonly MVC_PLAYER_SKILL = 'MVC_PLAYER_SKILL';
  /** [skill object]: it is gone */
  static readonly MVC_DEL_SKILL = 'MVC_DEL_SKILL';
  static readonly MVC_UNLOCK_ROLE = 'MVC_UNLOCK_ROLE';
  static readonly MVC_CASHCM_CHANGE = 'MVC_CASHCM_CHANGE';
  /** [explosion]: it is gone */
  static readonly MVC_REMOVE_EXPLOSION = 'MVC_REMOVE_EXPLOSION';
  /** A dash has reached somebody: the flurry follows. */
  static readonly MVC_TJ_HK = 'MVC_TJ_HK';
  /** [skill row, x, y, camp, direction] */
  static readonly MVC_CREATE_SKILL1 = 'MVC_CREATE_SKILL1';
  /** [skill row, x, y, camp] */
  static readonly MVC_CREATE_EXPLOSION = 'MVC_CREATE_EXPLOSION';
  /** [camp, actor] */
  static readonly MVC_ROLE_DIE = 'MVC_ROLE_DIE';
  static readonly MVC_ROLE_RELIFE = 'MVC_ROLE_RELIFE';
  /** The key that jumps went down. */
  static readonly MVC_JOYSTICK_JUMP = 'MVC_JOYSTICK_JUMP';

  // DuVu
  /** A stroke of the staff. */
  static readonly MVC_ATK_NORMAL = 'MVC_ATK_NORMAL';
  /** [pressed]: the staff is charged while it is */
  static readonly MVC_ATK_SKILL = 'MVC_ATK_SKILL';
  /** [stance] */
  static readonly MVC_CHANGE_SKILL = 'MVC_CHANGE_SKILL';
  static readonly MVC_MALOSKILL_UP = 'MVC_MALOSKILL_UP';
  /** A dash. */
  static readonly MVC_ATK_TUIJIN = 'MVC_ATK_TUIJIN';
  static readonly MVC_USE_HULU = 'MVC_USE_HULU';
  /** [whether the player strikes, damage, area of the scene]: hurts all of the other side that it touches */
  static readonly MVC_CREATE_BULLET = 'MVC_CREATE_BULLET';
  /** [experience] */
  static readonly MVC_MALOADD_EXP = 'MVC_MALOADD_EXP';
  static readonly MVC_UP_LEVEL = 'MVC_UP_LEVEL';
  static readonly MVC_CLOSE_SKILLWIN = 'MVC_CLOSE_SKILLWIN';
  static readonly MVC_RELIFE_WND = 'MVC_RELIFE_WND';
  /** [whether the fighter has given up, optional] */
  static readonly MVC_SHOW_RESULT = 'MVC_SHOW_RESULT';
  static readonly MVC_MALOCASH_CHANGE = 'MVC_MALOCASH_CHANGE';
  /** [name of the map's component] */
  static readonly MVC_CHANGE_MAP = 'MVC_CHANGE_MAP';
  static readonly MVC_MALORELIFE = 'MVC_MALORELIFE';
  /** [1 for armour, 2 for the spell that holds foes] */
  static readonly MVC_USE_SKILL = 'MVC_USE_SKILL';
  /** [milliseconds]: so long all foes stand still */
  static readonly MVC_USE_SKILL_SUCCESS = 'MVC_USE_SKILL_SUCCESS';

  // School
  static readonly MVC_SCASH_CHANGE = 'MVC_SCASH_CHANGE';
  /** [{ id, num }]: into the bag */
  static readonly MVC_PICK_GOODS = 'MVC_PICK_GOODS';
  /** [id] of a drug, once for each that is taken */
  static readonly MVC_USE_GOODS = 'MVC_USE_GOODS';
  /** [mode]: a run begins */
  static readonly MVC_GAME_MODE = 'MVC_GAME_MODE';
  static readonly MVC_SUBMIT_TASK = 'MVC_SUBMIT_TASK';
  static readonly MVC_RESULT_CLOSE = 'MVC_RESULT_CLOSE';
  /** [damage] */
  static readonly MVC_MONSTER_ATK = 'MVC_MONSTER_ATK';
  /** [component, row] */
  static readonly MVC_MONSTER_DEAD = 'MVC_MONSTER_DEAD';
  static readonly MVC_PLAYER_DEAD = 'MVC_PLAYER_DEAD';
  /** [whether he gets up] */
  static readonly MVC_RE_LIFE = 'MVC_RE_LIFE';
  /** [id, count]: out of the bag */
  static readonly MVC_DROP_GOODS = 'MVC_DROP_GOODS';
  /** [id] of a gun or a dress */
  static readonly MVC_EQUIP = 'MVC_EQUIP';
  /** [gun id, 1 to the right or -1 to the left] */
  static readonly MVC_SHOOT = 'MVC_SHOOT';

  // RirUzav
  static readonly MVC_RIRUZAVCASH_CHANGE = 'MVC_RIRUZAVCASH_CHANGE';
  /** [map id] */
  static readonly MVC_RIRUZAVCHANGE_MAP = 'MVC_RIRUZAVCHANGE_MAP';
  static readonly MVC_SKILL_LEVEL_UP = 'MVC_SKILL_LEVEL_UP';
  static readonly MVC_ROD_LEVEL_UP = 'MVC_ROD_LEVEL_UP';
  /** [what the rod does, a `RodAction`] */
  static readonly MVC_ROD_ACTION = 'MVC_ROD_ACTION';
  static readonly MVC_UNLOCK_SKILL = 'MVC_UNLOCK_SKILL';
  /** [fish id] */
  static readonly MVC_SELL_FISH = 'MVC_SELL_FISH';
  static readonly MVC_UNLOCK_ROD = 'MVC_UNLOCK_ROD';
  static readonly MVC_SKILL_SUCCESS = 'MVC_SKILL_SUCCESS';
  /** [row of the fish] */
  static readonly MVC_FISH_GET = 'MVC_FISH_GET';
  static readonly MVC_CHANGE_ROD = 'MVC_CHANGE_ROD';
  static readonly MVC_UNLOCK_SKIN = 'MVC_UNLOCK_SKIN';
  static readonly MVC_USE_SKIN = 'MVC_USE_SKIN';
  /** [damage] */
  static readonly MVC_FISH_BEATK = 'MVC_FISH_BEATK';
  static readonly MVC_FISH_RUN = 'MVC_FISH_RUN';
  /** [row of the skill, its button] */
  static readonly MVC_RIRUZAV_USE_SKILL = 'MVC_RIRUZAV_USE_SKILL';
  static readonly MVC_RIRUZAV_LEVEL_UP = 'MVC_RIRUZAV_LEVEL_UP';

  // DivaZave
  static readonly MVC_FISHING = 'MVC_FISHING';
  /** [{ x, y }]: where the hook comes back to */
  static readonly MVC_HOOK_RETRACT = 'MVC_HOOK_RETRACT';
  static readonly MVC_HOOK_RETRACT_END = 'MVC_HOOK_RETRACT_END';
  /** [map index] */
  static readonly MVC_FISH_NUM_CHANGE = 'MVC_FISH_NUM_CHANGE';
  /** [level of the fish] */
  static readonly MVC_FISH_CATCH = 'MVC_FISH_CATCH';
  static readonly MVC_FISH_NEXT_SK = 'MVC_FISH_NEXT_SK';
  static readonly MVC_FISH_OUT_CABIN = 'MVC_FISH_OUT_CABIN';
  /** [coins] */
  static readonly MVC_FISH_CLEAR_FISH = 'MVC_FISH_CLEAR_FISH';
  static readonly MVC_VIDEO_KNIFE = 'MVC_VIDEO_KNIFE';
  /** [map index] */
  static readonly MVC_BAIT_NUM_CHANGE = 'MVC_BAIT_NUM_CHANGE';
  /** [map index] */
  static readonly MVC_KILLLFISH_CHANGE_MAP = 'MVC_KILLLFISH_CHANGE_MAP';
  /** [levels more of the rod, of the hook, 1 for the ball]: what a dive begins with */
  static readonly MVC_FISH_VIDEO_PROPERTY = 'MVC_FISH_VIDEO_PROPERTY';
  static readonly MVC_RESTART = 'MVC_RESTART';
  /** [direction]: the hook turns there */
  static readonly MVC_DIRECTION = 'MVC_DIRECTION';
  /** [map index] */
  static readonly MVC_FISH_MEAT_CHANGE = 'MVC_FISH_MEAT_CHANGE';

  // Chemistry. The finger on the lab's table, as every thing on it hears of it
  static readonly MVC_SCREEN_CLICK_DOWN = 'MVC_SCREEN_CLICK_DOWN';
  static readonly MVC_SCREEN_CLICK_MOVE = 'MVC_SCREEN_CLICK_MOVE';
  static readonly MVC_SCREEN_CLICK_UP = 'MVC_SCREEN_CLICK_UP';
  /** [the thing that is pressed] */
  static readonly MVC_EQUIPMENT_TOUCH = 'MVC_EQUIPMENT_TOUCH';
  /** [kind, the thing that was let go, the chemical it holds or null; of a candle also whether it burns, as 0 or 1] */
  static readonly MVC_EQUIPMENT_MOVE_END = 'MVC_EQUIPMENT_MOVE_END';
  /** [pairing id]: a lamp or a bottle goes, and its cap with it */
  static readonly MVC_EQUIPMENT_DELETE = 'MVC_EQUIPMENT_DELETE';
  /** [x, y on the table] */
  static readonly MVC_CREATE_MATCH = 'MVC_CREATE_MATCH';
  /** [match], at every step of its way */
  static readonly MVC_MATCH_MOVE = 'MVC_MATCH_MOVE';
  /** [lamp, pairing id, 1]: its cap comes off */
  static readonly MVC_CREATE_ALCOHOL_LAMP = 'MVC_CREATE_ALCOHOL_LAMP';
  /** [cap, pairing id] */
  static readonly MVC_CAP_ALCOHOL_MOVE_END = 'MVC_CAP_ALCOHOL_MOVE_END';
  /** [flame], once a second from every lamp that burns */
  static readonly MVC_FIRE = 'MVC_FIRE';
  /** [bottle, pairing id; 2 from a bottle of solids] */
  static readonly MVC_CREATE_CAP_BOTTLE = 'MVC_CREATE_CAP_BOTTLE';
  /** [cap, pairing id] */
  static readonly MVC_CAP_BOTTLE_MOVE_END = 'MVC_CAP_BOTTLE_MOVE_END';
  /** [bottle, dropper, chemical] */
  static readonly MVC_TESTTUBE_PUT_BOTTLE = 'MVC_TESTTUBE_PUT_BOTTLE';
  /** [bottle, spoon, chemical] */
  static readonly MVC_MEDICINESPOON_PUT_BOTTLE = 'MVC_MEDICINESPOON_PUT_BOTTLE';
  /** [bottle, tweezers, chemical] */
  static readonly MVC_RUBBERDROPPER_PUT_BOTTLE = 'MVC_RUBBERDROPPER_PUT_BOTTLE';
  /** [kind of the vessel, vessel, tool that pours into it] */
  static readonly MVC_CHEMICALS_PUT_BOTTLE = 'MVC_CHEMICALS_PUT_BOTTLE';
  /** [dropper, the chemical it held or null] */
  static readonly MVC_RUBBER_DROPPER_OUT = 'MVC_RUBBER_DROPPER_OUT';
  /** [the vessel] */
  static readonly MVC_EXPLODE = 'MVC_EXPLODE';

  // ChineseFishing
  /** [0 to stop, 1 to the left, 2 to the right] */
  static readonly MVC_BTN_MOUSE = 'MVC_BTN_MOUSE';
  /** [pressed] */
  static readonly MVC_THROW_ROD = 'MVC_THROW_ROD';
  /** [what the hook has met] */
  static readonly MVC_CFISH_CATCH = 'MVC_CFISH_CATCH';
  /** [{ x, y } of the hook on the stage], in every step while it is out */
  static readonly MVC_ROD_POS = 'MVC_ROD_POS';
  /** [tools]: what the trip begins with */
  static readonly MVC_GET_TOOlS = 'MVC_GET_TOOlS';
  /** [what the hook has brought] */
  static readonly MVC_FISH_TO_SHIP = 'MVC_FISH_TO_SHIP';
  static readonly MVC_ADD_GAME_TIME = 'MVC_ADD_GAME_TIME';
  static readonly MVC_CFISH_COIN_CHANGE = 'MVC_CFISH_COIN_CHANGE';

  // ZaRUD
  static readonly MVC_ZARUD_COIN_CHANGE = 'MVC_ZARUD_COIN_CHANGE';
  /** [row of the level, experience] */
  static readonly MVC_ZARUD_EXP_CHANGE = 'MVC_ZARUD_EXP_CHANGE';
  static readonly MVC_ZARUD_TOUCH_ATTACK = 'MVC_ZARUD_TOUCH_ATTACK';
  /** [area, damage] */
  static readonly MVC_ZARUD_PLAYER_ATTACK = 'MVC_ZARUD_PLAYER_ATTACK';
  /** [damage] */
  static readonly MVC_ZARUD_MONSTER_ATTACK = 'MVC_ZARUD_MONSTER_ATTACK';
  /** [row, component] */
  static readonly MVC_ZARUD_MONSTER_DEAD = 'MVC_ZARUD_MONSTER_DEAD';
  static readonly MVC_ZARUD_PET_CHANGE = 'MVC_ZARUD_PET_CHANGE';
  static readonly MVC_ZARUD_EGG_KNOCKED = 'MVC_ZARUD_EGG_KNOCKED';
  /** [x, y, damage, who is hurt?] */
  static readonly MVC_ZARUD_SUB_HP = 'MVC_ZARUD_SUB_HP';
  /** [tag, 1 while it is doubled] */
  static readonly MVC_ZARUD_EVENT_STATE_CHANGE = 'MVC_ZARUD_EVENT_STATE_CHANGE';

  // DarevoriReziv
  /** [name of the building before which the hero stands, or null], in every step */
  static readonly MVC_UIWORD_BUILDING_EVENT = 'MVC_UIWORD_BUILDING_EVENT';
  static readonly MVC_UIWORD_COIN_CHANGE = 'MVC_UIWORD_COIN_CHANGE';
  static readonly MVC_UIWORD_PAUSE_BACK = 'MVC_UIWORD_PAUSE_BACK';
  /** [x, y, width, height, kind of the weapon, direction, attack, camp]: a blow lands */
  static readonly MVC_UIWORD_CREATE_BULLET = 'MVC_UIWORD_CREATE_BULLET';
  static readonly MVC_UIWORD_REVIVE = 'MVC_UIWORD_REVIVE';
  static readonly MVC_UIWORD_BAG_CHANGE = 'MVC_UIWORD_BAG_CHANGE';
  /** [row of the level] */
  static readonly MVC_UIWORD_ENTER_LEVEL = 'MVC_UIWORD_ENTER_LEVEL';
  /** [which button, a `UwButtonKind`] */
  static readonly MVC_UIWORD_EVENT = 'MVC_UIWORD_EVENT';
  static readonly MVC_UIWORD_WEAR_EQUIP = 'MVC_UIWORD_WEAR_EQUIP';

  // RivivuZivo. Where two play, an event about one of them ends with his role index
  static readonly MVC_RivivuZivo_MONEY = 'MVC_RivivuZivo_MONEY';
  static readonly MVC_RivivuZivo_BAG = 'MVC_RivivuZivo_BAG';
  /** [whether the loot came along] */
  static readonly MVC_RivivuZivo_HOME = 'MVC_RivivuZivo_HOME';
  /** the row of the weapon in hand; with two players only [role index] */
  static readonly MVC_RivivuZivo_WEAPON = 'MVC_RivivuZivo_WEAPON';
  /** [x, y, damage, angle in radians, camp] */
  static readonly MVC_RivivuZivo_SHOOT = 'MVC_RivivuZivo_SHOOT';
  /** [x, y, damage, who is hurt?] */
  static readonly MVC_RivivuZivo_SHOW_HURT = 'MVC_RivivuZivo_SHOW_HURT';
  static readonly MVC_RivivuZivo_BOSS_DESTROY = 'MVC_RivivuZivo_BOSS_DESTROY';
  static readonly MVC_RivivuZivo_PLAYER_LEVEL_UP = 'MVC_RivivuZivo_PLAYER_LEVEL_UP';
  static readonly MVC_RivivuZivo_SPECIAL_SKIN = 'MVC_RivivuZivo_SPECIAL_SKIN';
  static readonly MVC_RivivuZivo_BULLET_HIT = 'MVC_RivivuZivo_BULLET_HIT';
  static readonly MVC_RivivuZivo_ATTACK = 'MVC_RivivuZivo_ATTACK';
  /** [the box at which the player stands, or null], in every step */
  static readonly MVC_RivivuZivo_BOX = 'MVC_RivivuZivo_BOX';
  /** [bullet] */
  static readonly MVC_RivivuZivo_BULLET_DESTROY = 'MVC_RivivuZivo_BULLET_DESTROY';
  /** [component] */
  static readonly MVC_RivivuZivo_DESTROY_ENEMY = 'MVC_RivivuZivo_DESTROY_ENEMY';
  /** [damage, index of the role that is hit?, index of the enemy?] */
  static readonly MVC_RivivuZivo_ENEMY_ATTACK = 'MVC_RivivuZivo_ENEMY_ATTACK';
  /** the damage alone; with two players [role index, damage] */
  static readonly MVC_RivivuZivo_PLAYER_ATTACK = 'MVC_RivivuZivo_PLAYER_ATTACK';
  static readonly MVC_RivivuZivo_REVIVE = 'MVC_RivivuZivo_REVIVE';
  /** [x, y] */
  static readonly MVC_RivivuZivo_SHOW_DEATH = 'MVC_RivivuZivo_SHOW_DEATH';
  /** [whether the player stands where he is fetched] */
  static readonly MVC_RivivuZivo_SHOW_HOME_TIME = 'MVC_RivivuZivo_SHOW_HOME_TIME';
  /** [box index]: it is empty */
  static readonly MVC_RivivuZivo_REMOVE_BOX = 'MVC_RivivuZivo_REMOVE_BOX';

  // Mining
  /** [name of the counter before which the miner stands], or nothing */
  static readonly MVC_ORE_NPC_INTERACT = 'MVC_ORE_NPC_INTERACT';
  static readonly MVC_ORE_CASH_CHANGE = 'MVC_ORE_CASH_CHANGE';
  static readonly MVC_ORE_BAG_CHANGE = 'MVC_ORE_BAG_CHANGE';
  static readonly MVC_ORE_ATTACK = 'MVC_ORE_ATTACK';
  static readonly MVC_ORE_Jump = 'MVC_ORE_Jump';
  static readonly MVC_ORE_EQUIP_TOOL = 'MVC_ORE_EQUIP_TOOL';
  /** [1, 2 or 3] */
  static readonly MVC_ORE_SELECT_MAP = 'MVC_ORE_SELECT_MAP';

  // HjmWorld. Where two play, an event about one of them ends with his role index
  /** [x, y, ids of the goods, one for each piece, coins, diamonds?]; in the trial its monster comes first */
  static readonly MVC_Hjmw_KILL_DROP_ITEM = 'MVC_Hjmw_KILL_DROP_ITEM';
  static readonly MVC_Hjmw_COIN_CHANGE = 'MVC_Hjmw_COIN_CHANGE';
  static readonly MVC_Hjmw_BAG_CHANGE = 'MVC_Hjmw_BAG_CHANGE';
  static readonly MVC_Hjmw_SPECIAL_BUILD = 'MVC_Hjmw_SPECIAL_BUILD';
  static readonly MVC_Hjmw_REVIVE = 'MVC_Hjmw_REVIVE';
  static readonly MVC_Hjmw_SPRINT = 'MVC_Hjmw_SPRINT';
  static readonly MVC_Hjmw_BIRTH = 'MVC_Hjmw_BIRTH';
  static readonly MVC_Hjmw_CLEAR_BAG_SELECT = 'MVC_Hjmw_CLEAR_BAG_SELECT';
  /** [role index] in the two-player world, otherwise nothing */
  static readonly MVC_Hjmw_EXP_CHANGE = 'MVC_Hjmw_EXP_CHANGE';
  static readonly MVC_Hjmw_LEVEL_UP = 'MVC_Hjmw_LEVEL_UP';
  static readonly MVC_Hjmw_VIDEO_ORE_SUCCESS = 'MVC_Hjmw_VIDEO_ORE_SUCCESS';
  /** [role index] */
  static readonly MVC_HjmwDB_BAG_CHANGE = 'MVC_HjmwDB_BAG_CHANGE';
  static readonly MVC_HjmwDB_WAREHOUSE_CHANGE = 'MVC_HjmwDB_WAREHOUSE_CHANGE';
  static readonly MVC_HjmwDB_RELIFE = 'MVC_HjmwDB_RELIFE';
  /** [whether the button is held, not pressed anew?] */
  static readonly MVC_Hjmw_ATTACK_BUTTON_CLICK = 'MVC_Hjmw_ATTACK_BUTTON_CLICK';
  /** [damage]; with two players [role index, damage] */
  static readonly MVC_Hjmw_MONSTER_ATTACK = 'MVC_Hjmw_MONSTER_ATTACK';
  /** [area, damage] */
  static readonly MVC_Hjmw_PLAYER_ATTACK = 'MVC_Hjmw_PLAYER_ATTACK';
  /** [row of the tool]: it is taken in hand */
  static readonly MVC_Hjmw_TOUCH_TOOL = 'MVC_Hjmw_TOUCH_TOOL';

  // HjmWorld ore mode
  static readonly MVC_HjmwORE_NPC_INTERACT = 'MVC_HjmwORE_NPC_INTERACT';
  static readonly MVC_HjmwORE_BAG_CHANGE = 'MVC_HjmwORE_BAG_CHANGE';
  static readonly MVC_HjmwORE_EQUIP_TOOL = 'MVC_HjmwORE_EQUIP_TOOL';
  /** [1, 2 or 3] */
  static readonly MVC_HjmwORE_SELECT_MAP = 'MVC_HjmwORE_SELECT_MAP';
  static readonly MVC_HjmwORE_Jump = 'MVC_HjmwORE_Jump';
  static readonly MVC_HjmwORE_END_MINING = 'MVC_HjmwORE_END_MINING';
}
