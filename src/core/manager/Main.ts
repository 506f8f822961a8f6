/*
 * Keeps the title picture scaled to the window, at the start and on each resize, and hides its
 * logo in the app store edition.
 */
import { View } from '@/core/common/View';
import { Node, ref, screen } from '@/engine';
import { SDKMgr } from './SDKMgr';
import { UIManager } from './UIManager';

/** The canvas of the start scene, with the title picture behind all screens. */
export class Main extends View {
  private _mainBg = ref(Node, 'mainBg');

  override onLoad(): void {
    this._fitBackground();
    screen.onResize(this._fitBackground);
    const logo = this._mainBg.find('signin_logo');
    if (logo && SDKMgr.instance.isAppStore()) {
      logo.active = false;
    }
  }

  override onDestroy(): void {
    screen.offResize(this._fitBackground);
    super.onDestroy();
  }

  /**
   * The larger ratio fills both directions: 1 and 1.25 give 1.25. As an arrow field it keeps
   * `this` and stays the same function, which `offResize` needs to find it.
   */
  private readonly _fitBackground = (): void => {
    const { ratioX, ratioY } = UIManager.instance;
    this._mainBg.scale = Math.max(ratioX, ratioY);
  };
}
