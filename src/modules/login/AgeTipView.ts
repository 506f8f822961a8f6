/*
 * Replaces the text of one label while the view loads, if the SDK manager's age check holds;
 * otherwise the label stays as it was.
 */
import { UIView } from '@/core/common/UIView';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { Label, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Tells for what ages the game is. */
export class AgeTipView extends UIView {
  private _age = ref(Label, 'container/labelContent/label1');

  override onLoad(): void {
    super.onLoad();
    if (SDKMgr.instance.checkAge18()) {
      this._age.text = getText('age.tip.label1_18');
    }
  }
}
