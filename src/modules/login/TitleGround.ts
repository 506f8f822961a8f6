import { CommonConfig } from '@/core/config/CommonConfig';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Node, optionalRef, screen } from '@/engine';

/**
 * The title picture behind a screen of the login. It covers the window, whatever its shape, and stands on its lower
 * edge: there lie the ships.
 */
export class TitleGround extends Component {
  private _logo = optionalRef(Node, 'signin_logo');
  private _logoY = 0;
  private _logoScale = 1;

  override onLoad(): void {
    if (this._logo) {
      this._logo.active = !SDKMgr.instance.isAppStore();
      this._logoY = this._logo.y;
      this._logoScale = this._logo.scale;
    }
    this._cover();
    screen.onResize(this._cover);
  }

  override onDestroy(): void {
    screen.offResize(this._cover);
  }

  private readonly _cover = (): void => {
    const { ratioX, ratioY, realHeight } = UIManager.instance;
    const scale = Math.max(ratioX, ratioY);
    const rise = (CommonConfig.DESIGN_HEIGHT * scale - realHeight) / 2;
    this.node.scale = scale;
    this.node.y = rise;
    if (this._logo) {
      // The name keeps its place among the buttons.
      this._logo.y = (this._logoY - rise) / scale;
      this._logo.scale = this._logoScale / scale;
    }
  };
}
