import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DuVuSkill } from '#core/rows/duVu';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { watchVideo } from '#shell/watchVideo';
import { GameScreen } from '#shell/window/GameScreen';
import type { Component, Controller } from '#toolkit';
import { amountOf, attributeOf, DuVuAttrKind, levelOf, nextLesson, plain, unpack } from '../attributes.ts';
import { AttributeWnd, InfoLine, ListBtn, ListBtn2, Point } from '../ui/GameDuVu.gen.ts';

/** What one tab teaches: lessons that follow each other in the table. */
interface Tab {
  readonly button: DisplayObject;
  readonly first: DuVuAttrKind;
  readonly chosen: Controller;
  readonly lessons: readonly (ListBtn | ListBtn2)[];
  readonly costsVideo: boolean;
}

const tabOf = (
  button: DisplayObject,
  page: Component & { readonly m_c1: Controller },
  first: DuVuAttrKind,
): Tab => ({
  button,
  first,
  chosen: page.m_c1,
  lessons: [...page.childrenOf(ListBtn), ...page.childrenOf(ListBtn2)],
  costsVideo: false,
});

interface Line {
  readonly text: string;
  readonly isReached: boolean;
}

/** Where the fighter grows: a point for each level that he has gained, a video for what is more than human. */
export class DuVuAttributeWnd extends GameScreen<AttributeWnd> {
  private tabs: readonly Tab[] = [];
  private lines: readonly Line[] = [];

  constructor() {
    super(AttributeWnd, { pausesGame: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_tab0, m_tab1, m_tab2, m_tab3, m_gunComp1, m_gunComp2, m_gunComp3, m_gunComp4 } = this.view;
    this.tabs = [
      tabOf(m_tab0, m_gunComp1, DuVuAttrKind.GunQing),
      tabOf(m_tab1, m_gunComp2, DuVuAttrKind.HP),
      { ...tabOf(m_tab2, m_gunComp3, DuVuAttrKind.Stun), costsVideo: true },
      { ...tabOf(m_tab3, m_gunComp4, DuVuAttrKind.ExpAdd), costsVideo: true },
    ];
    for (const { first, lessons, chosen } of this.tabs) {
      chosen.onChange(this, () => this.showKind());
      lessons.forEach(({ m_list }, i) => {
        m_list.setRenderer(Point, (point, at) => {
          point.m_lit.selectedIndex = levelOf(first + i) > at ? 1 : 0;
        });
      });
    }
    const { m_skillType, m_skillInfo, m_pBtn, m_closeBtn, m_hand } = this.view;
    m_skillType.onChange(this, () => this.showKind());
    m_skillInfo.m_list.setRenderer(InfoLine, (line, i) => {
      line.text = this.lines[i]?.text ?? '';
      line.m_color.selectedIndex = this.lines[i]?.isReached ? 1 : 0;
    });
    this.addButton(m_pBtn, () => this.onUpgrade());
    this.setCloseButton(m_closeBtn);
    m_hand.addScript(new PointingHand(() => this.nextPress()));
  }

  protected override onShow(): void {
    super.onShow();
    this.showAll();
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.Send(EventNames.MVC_CLOSE_SKILLWIN);
  }

  private get tab(): Tab {
    return this.tabs[this.view.m_skillType.selectedIndex]!;
  }

  private get kind(): DuVuAttrKind {
    return this.tab.first + this.tab.chosen.selectedIndex;
  }

  private get hasPoints(): boolean {
    return this.tab.costsVideo || GameData.inst.duvuSkillPoint > 0;
  }

  private get isMastered(): boolean {
    return levelOf(this.kind) >= attributeOf(this.kind).max;
  }

  // ---- What is shown

  private showAll(): void {
    for (const { first, lessons } of this.tabs) {
      lessons.forEach(({ m_list }, i) => {
        m_list.count = attributeOf(first + i).max;
      });
    }
    const { m_sx0, m_sx1, m_sx2, m_sx3, m_sx4, m_sx5, m_sx6, m_sx7 } = this.view.m_points;
    [m_sx0, m_sx1, m_sx2, m_sx3, m_sx4, m_sx5, m_sx6, m_sx7].forEach((text, i) => {
      text.text = `${amountOf(DuVuAttrKind.HP + i)}`;
    });
    this.showKind();
  }

  private showKind(): void {
    const { m_title, m_pBtn, m_skillInfo } = this.view;
    m_title.text = `${attributeOf(this.kind).name} ${levelOf(this.kind)}级`;
    m_pBtn.m_video.selectedIndex = this.tab.costsVideo ? 1 : 0;
    m_pBtn.text = `1(${GameData.inst.duvuSkillPoint})`;
    m_pBtn.m_purse.selectedPage = this.hasPoints && !this.isMastered ? 'enough' : 'short';
    this.lines = linesOf(this.kind);
    m_skillInfo.m_list.count = this.lines.length;
    m_skillInfo.m_list.scrollTo(
      Math.max(
        0,
        this.lines.findLastIndex(({ isReached }) => isReached),
      ),
    );
  }

  /** A newcomer spends his first points where they help most, and goes on. */
  private nextPress(): DisplayObject | null {
    const { m_pBtn, m_closeBtn } = this.view;
    const lesson = nextLesson();
    if (!lesson || this.tab.costsVideo) return null;
    if (GameData.inst.duvuSkillPoint === 0) return m_closeBtn;
    if (lesson === this.kind) return m_pBtn;
    const tab = this.tabs.findLast(({ first }) => first <= lesson);
    if (tab !== this.tab) return tab?.button ?? null;
    // Lessons lie close beneath each other: at the edge of one the hand would lie on another.
    return tab.lessons[lesson - tab.first]?.m_list ?? null;
  }

  // ---- Learning

  private onUpgrade(): void {
    const { kind, tab } = this;
    if (!this.hasPoints) {
      Tips.showTips('点数不够，升级就有');
      return;
    }
    if (this.isMastered) {
      Tips.showTips('当前等级已满级');
      return;
    }
    if (tab.costsVideo) {
      watchVideo(this, () => this.learn(kind));
    } else {
      GameData.inst.duvuSkillPoint--;
      this.learn(kind);
    }
    EventBus.Send(EventNames.MVC_MALOSKILL_UP);
  }

  private learn(kind: DuVuAttrKind): void {
    GameData.inst.upDuvuAttrLv(kind);
    SoundMgr.instance.playSound('DuVu/xuehui');
    this.showAll();
  }
}

/** What the levels of something give: a line for each, or one for all. */
function linesOf(kind: DuVuAttrKind): readonly Line[] {
  const rows = TableMgr.inst.sys_DuVuSkill.getArr().filter(({ SkillType }) => SkillType === kind);
  const line = ({ Desc, Level }: DuVuSkill): Line => ({ text: Desc, isReached: Level <= levelOf(kind) });
  const levels = rows.filter(({ Level }) => Level > 0).map(line);
  return levels.length > 0 ? levels : [{ text: gainOf(kind), isReached: false }];
}

function gainOf(kind: DuVuAttrKind): string {
  const { Up, name, max } = attributeOf(kind);
  if (max === 0) return '这一门还没有人传授';
  if (kind === DuVuAttrKind.ExpAdd) return `每级增加${plain(Up * 100)}%经验`;
  if (kind !== DuVuAttrKind.HuLuEff) return `每级增加${Up}点${name}`;
  const { hp, mana } = unpack(Up);
  return `每级增加${hp}生命、${mana}法力`;
}
