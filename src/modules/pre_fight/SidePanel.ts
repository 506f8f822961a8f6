import { UIItem } from '@/core/common/UIItem';
import { UIManager } from '@/core/manager/UIManager';
import { ref, Sprite, screen, stopTweens, type Tween, tween } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Distance of the window's sides from its middle, without a phone's notch. */
export const sideOfWindow = () => UIManager.instance.realWidth / 2 - screen.notch;

/** A panel at an edge of the pre-fight board. Its arrow, which always shows, slides it in and out. */
export abstract class SidePanel extends UIItem {
  /** Pictures of the arrow while the panel is closed, and while it is open. */
  _arrow: readonly string[] = [];

  protected isOpen = false;

  private _arrowIcon = ref(Sprite, 'arrow_btn/arrow');

  /** Adds the way to where the panel lies while it is open, or closed. */
  protected abstract slide(movement: Tween, isOpen: boolean): Tween;

  override onLoad(): void {
    super.onLoad();
    // A window that changes its size takes its edges along.
    this.node.parent?.on('resized', this._slide, this);
  }

  /** A slide that is under way turns round where it is. */
  _onArrowBtn(): void {
    this.isOpen = !this.isOpen;
    showAsyncImage(this._arrowIcon, this._arrow[this.isOpen ? 1 : 0] ?? '');
    this._slide();
  }

  private _slide(): void {
    stopTweens(this.node);
    this.slide(tween(this.node), this.isOpen).start();
  }
}
