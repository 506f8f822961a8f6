/*
 * Fills one entry from a row of static data and keeps its forward id for the later click.
 */
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, ref, Sprite } from '@/engine';
import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';
import { showAsyncImage } from '@/utils/asyncPictures';
import { forwardToUI } from '@/utils/forwardToUI';

/** One function that has just opened, with the way there. */
export class NewFunctionItem extends UIItem {
  private _sign = ref(Sprite, 'sign');
  private _name = ref(Label, 'name');
  private _desc = ref(Label, 'desc');
  private _goBtn = ref(Button, 'go_btn');

  private _forwardId = 0;

  override init({ name, desc, sign, forwardId = 0 }: LevelFunctionRow): void {
    this._forwardId = forwardId;
    this._name.text = name;
    this._desc.text = desc;
    // An id of 0, which also stands in for a missing one, means there is nowhere to go, so the
    // button is hidden.
    this._goBtn.node.active = forwardId > 0;
    showAsyncImage(this._sign, `ui/sign/${sign}`);
  }

  onGo(): void {
    // Both views are hidden before the jump, so that they do not lie over what it opens.
    UIManager.instance.hide(ViewModule.NEW_FUNCTION_VIEW);
    UIManager.instance.hide(ViewModule.BUILD_LEVEL_UP_VIEW);
    forwardToUI(this._forwardId);
  }
}
