/*
 * Works out one line of advice in every update, together with an optional object to point at. The
 * text goes straight to the goal panel, while the object is kept in a field that the pointing hand
 * reads through a callback. Whether the scene has a run decides between advice for home and for
 * the school.
 */
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { advise } from './advice.ts';
import { SchoolGameMode } from './kinds.ts';
import type { SchoolScene } from './scene/SchoolScene.ts';
import type { GameUI, GoalPanel } from './ui/GameSchool.gen.ts';

type Hint = readonly [words: string, where?: DisplayObject | null];

/** Tells over the scene what to do next, and points there. */
export class Guide extends Script<GoalPanel> {
  private where: DisplayObject | null = null;

  constructor(
    private readonly ui: GameUI,
    private readonly scene: () => SchoolScene | null,
  ) {
    super();
  }

  override awake(): void {
    this.ui.m_pointer.addScript(new PointingHand(() => this.where));
  }

  override update(): void {
    const scene = this.scene();
    // Without a scene the words are empty and the target is null, so no old hint stays.
    const [words, where = null] = scene ? (scene.run ? this.inSchool(scene) : this.atHome(scene)) : [''];
    this.owner.m_tf.text = words;
    this.where = where;
  }

  private atHome({ reach, map }: SchoolScene): Hint {
    const { m_shopBtn, m_bagBtn, m_handBtn } = this.ui;
    const advice = advise();
    if (advice?.act === 'buy') return [`去商店买${advice.goods.Name}`, m_shopBtn];
    if (advice?.act === 'equip') return [`打开背包，换上${advice.goods.Name}`, m_bagBtn];
    if (advice?.act === 'sell') return ['打开背包，卖掉捡来的东西', m_bagBtn];
    // Within reach of the door the hand button is the target, otherwise the door itself.
    return [
      '推开教学楼的门，开始今晚的任务',
      reach === 'start' ? m_handBtn : (map?.getChild('door_start') ?? null),
    ];
  }

  private inSchool({ run, room, reach }: SchoolScene): Hint {
    if (!run) return [''];
    const { m_backBtn, m_taskBtn } = this.ui;
    const left = run.roomsLeft;
    if (run.mode === SchoolGameMode.GameMode1) {
      // With 10 pages wanted and 7 found, the hint says that 3 are missing; at 0 it points to the
      // button for handing in.
      const missing = run.taskGoodsMaxNum - run.getTaskGoodsNum;
      if (!missing) return ['日记找齐了，去交任务', m_backBtn];
      return [`搜发光的柜子：日记还差${missing}页`];
    }
    if (room) return reach === 'leave' ? ['看仔细了吗？记到名单上', m_taskBtn] : ['这里哪里不对劲？'];
    return left ? [`进房间看看，还有${left}间没去`] : ['都看过了，交任务吧', m_backBtn];
  }
}
