import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/**
 * Dialog for an action with a book. After a refusal or a lost link it asks for the player's books
 * again.
 */
export abstract class BookPopUp extends UIView {
  /** For its requests: a server that refuses tells of all books anew. */
  protected readonly _orLeave = {
    refusal: Protocol.S_2_C_MILITARY_BOOK_INFO,
    onRefusal: (isCertain: boolean) => this._leave(isCertain),
  };

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.RELOGIN_SUCCESS, this._leave);
  }

  private _leave(isChanged = true): void {
    if (this.isValid) {
      if (isChanged) {
        warn('military.changed');
      }
      this.disposeSelf();
    }
  }
}
