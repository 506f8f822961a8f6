import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { MessageBoxOption } from '@/utils/MessageBoxOption';
import { UIManager } from '../UIManager';
import { LoadingInfo } from './LoadingInfo';

/**
 * A question that the player cannot miss. Others wait for their turn, and are closed by a screen that replaces all;
 * this one comes at once, and comes back for as long as it is due.
 */
export class StandingQuestion {
  private _text = '';

  /** Has to be called again and again with what is due; an empty text ends the question. */
  keep(text: string, describe: () => MessageBoxOption): void {
    if (text !== this._text) {
      findDialog(this._text)?.disposeSelf();
      this._text = text;
    }
    if (text && !findDialog(text)) {
      const { instance: ui } = UIManager;
      const { MESSAGE_BOX_VIEW } = ViewModule;
      const info = new LoadingInfo(MESSAGE_BOX_VIEW, ViewShowType.NO_LOADING_PUSH, null, [
        describe(),
      ]);
      info.isUrgent = true;
      ui.hideLoadingRing();
      ui.showByLoadingInfo(info);
    }
  }
}

function findDialog(text: string) {
  return text ? UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW, text) : null;
}
