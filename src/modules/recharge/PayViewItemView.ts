/*
 * Fills one row with a privilege's name, description, icon and mark for new ones.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref, Sprite } from '@/engine';
import type { VipPrivilegeRow } from '@/static_data/VipConfig';
import { showAsyncImage } from '@/utils/asyncPictures';

/** A privilege of a VIP level. */
export class PayViewItemView extends UIView {
  private _spIcon = ref(Sprite);
  private _spNew = ref(Node);
  private _lblName = ref(Label);
  private _lblDesc = ref(Label);

  override init({ content, icon, new: isNew }: VipPrivilegeRow): void {
    const parts = content.split('：');
    // Only a text with exactly one full-width colon is divided: A：B gives name A and description
    // B. Otherwise the name stays empty and the whole text is the description.
    const [name, description] = parts.length === 2 ? parts : ['', content];
    this._lblName.text = name;
    this._lblDesc.text = description;
    showAsyncImage(this._spIcon, VexaPath.UI + icon);
    this._spNew.active = Number(isNew) === 1;
  }
}
