import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Component, screen } from '@/engine';

/** The title picture behind a screen of the login: it covers the window, whatever its shape. */
export class TitleGround extends Component {
  override onLoad(): void {
    this._cover();
    screen.onResize(this._cover);
    const logo = this.node.find('signin_logo');
    if (logo && SDKMgr.instance.isAppStore()) {
      logo.active = false;
    }
  }

  override onDestroy(): void {
    screen.offResize(this._cover);
  }

  private readonly _cover = (): void => {
    const { ratioX, ratioY } = UIManager.instance;
    this.node.scale = Math.max(ratioX, ratioY);
  };
}
