/*
 * Hands the stamp it is opened with straight to the embedded panel, which does all the drawing.
 */
import { UIView } from '@/core/common/UIView';
import { ref } from '@/engine';
import { CommonStampInfoUI, type StampInfo } from './CommonStampInfoUI';

/** Explains a stamp of an item. */
export class GeneralStampPopView extends UIView {
  private _nodeStamp = ref(CommonStampInfoUI, 'panel/nodeStamp');

  override init(stamp: StampInfo): void {
    this._nodeStamp.updateStampInfo(stamp);
  }
}
