import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';

/** Something to do with a book. When it cannot be done, or the link was lost, the player looks at his books first. */
export abstract class BookPopUp extends UIView {
  /** For its requests: a server that refuses tells of all books anew. */
  protected readonly _orLeave = {
    refusal: Protocol.S_2_C_MILITARY_BOOK_INFO,
    onRefusal: () => this._leave(),
  };

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.RELOGIN_SUCCESS, this._leave);
  }

  private _leave(): void {
    if (this.isValid) {
      warn('military.changed');
      this.disposeSelf();
    }
  }
}
