/*
 * Shows a title animation and one spinning medal for each new achievement, and closes on a tap.
 * `init` has to deliver the ids before `onLoad`, which builds the medals from them once.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Animator, addCopy, Node, prefabRef, ref } from '@/engine';
import { showAniWithLoadRes } from '@/utils/asyncPictures';
import { ChildAchieveGetItem } from './ChildAchieveGetItem';

/** Announces what a child has just achieved. A tap leads back to the child. */
export class ChildAchieveGetUI extends UIView {
  _achieveItemPfb = prefabRef();

  private _titleNode = ref(Animator, 'titleAni');
  private _layout = ref(Node, 'layout');

  private _achieveIds: readonly number[] = [];

  override init(ids: readonly number[]): void {
    this._achieveIds = ids;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onClose, this);
    this._showUi();
  }

  private _showUi(): void {
    showAniWithLoadRes(this._titleNode, `${VexaPath.CHILD_UI}QT188`);
    // Empties the layout first, so the medals in it are just those of the current ids.
    this._layout.destroyChildren();
    for (const id of this._achieveIds) {
      addCopy(this._layout, this._achieveItemPfb, ChildAchieveGetItem).showItem(id);
    }
  }

  private _onClose(): void {
    const { child } = Account.get().role;
    this.disposeSelf();
    // The view closes in any case. A panel follows only if the role has a current child, which is
    // taken from the account and not from the ids.
    if (child.curChildInfo) {
      child.showChildPanelBySection(child.curChildInfo);
    }
  }
}
