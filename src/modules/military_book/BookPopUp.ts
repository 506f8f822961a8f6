import { UIView } from '@/core/common/UIView';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/**
 * Something to do with a book. The server tells of all books anew when it cannot be done, or when the link was lost:
 * then the player looks at them first.
 */
export abstract class BookPopUp extends UIView {
  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_MILITARY_BOOK_INFO, this._onRefused);
  }

  private _onRefused(): void {
    warn('military.changed');
    this.disposeSelf();
  }
}
