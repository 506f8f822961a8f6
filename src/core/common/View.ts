import { ViewEnum } from '@/core/enum/ViewEnum';
import type { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StringUtil } from '@/utils/StringUtil';
import { Listening } from './Listening';

/** A screen that the view manager opens; it sits on the root of its prefab. */
export abstract class View extends Listening {
  /** The layer on which the view manager places the screen. */
  viewType = ViewEnum.UI;
  /** Screen id under which this was opened. */
  viewModule!: ViewModule;
  /** Runs once on the screen's first frame. */
  doOnceUpdate: (() => void) | null = null;

  #isFirstFrame = true;
  #isConverted = false;

  override onLoad(): void {
    this.viewType = ViewEnum.UI;
  }

  override onEnable(): void {
    if (!this.#isConverted) {
      this.#isConverted = true;
      StringUtil.convertLanguage(this.node);
    }
  }

  /** Receives what the screen was opened with, before it enters the scene. */
  init(..._params: unknown[]): void {}

  /** Called when the open screen is requested again and moves to the front. */
  onRaised(..._params: unknown[]): void {}

  /** Receives the parameters of a later request while the screen is open. */
  updateView(..._params: unknown[]): void {}

  /** Called for a panel of the module window when its tab is selected. */
  onTabShown(_menuId: number): void {}

  /** Work for the screen's first frame. */
  doViewOnceFunc(): void {}

  /** Whether a parameter means this one of several open screens of a module. */
  isMeantBy(_parameter: unknown): boolean {
    return true;
  }

  centerView(): void {
    this.node.setPosition(0, 0);
  }

  disposeSelf(): void {
    UIManager.instance.hide(this.viewModule);
  }

  override update(_seconds: number): void {
    if (this.#isFirstFrame) {
      this.#isFirstFrame = false;
      this.doOnceUpdate?.();
      this.doViewOnceFunc();
    }
  }

  override onDestroy(): void {
    this.viewType = ViewEnum.NULL;
    this.#isFirstFrame = false;
  }
}
