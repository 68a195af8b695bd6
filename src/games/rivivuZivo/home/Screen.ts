import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { Component } from '#toolkit';

type Closable = Component & { readonly m_closeBtn: DisplayObject };

/** A screen that the home leads to. `Data` says for whom, where there are two. */
export abstract class Screen<View extends Closable, Data = unknown> extends BaseWindow<View, Data> {
  constructor(view: ViewClass<View>) {
    super(view);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
    this.nativeAd = NativeAdType.Other;
  }

  protected abstract showAll(): void;

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn);
  }

  protected override onShow(): void {
    super.onShow();
    this.showAll();
  }

  protected override onClickButton(_button: DisplayObject): void {
    this.close();
  }
}

/** How the screens of two players are opened. */
export interface RoleData {
  /** 0 or 1. */
  readonly roleIndex: number;
}
