import { Component, Picture } from '@/engine';

/** Holds a picture as large as the screen only while somebody sees it. */
export class PictureWhileSeen extends Component {
  private _path = '';

  override onEnable(): void {
    const picture = this.getComponent(Picture);
    if (picture && !picture.path) {
      picture.path = this._path;
    }
  }

  override onDisable(): void {
    const picture = this.getComponent(Picture);
    if (picture) {
      this._path = picture.path;
      picture.path = '';
    }
  }
}
