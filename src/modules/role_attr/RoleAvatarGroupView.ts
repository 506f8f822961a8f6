/*
 * Builds one titled block of portraits, which a screen fills through `addChild` one portrait at a
 * time. The items are not kept in a list of their own: they are looked up below `_body` when
 * needed, so the node tree is the sole record of what the group holds.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import { StringUtil } from '@/utils/StringUtil';
import type { AvatarScreen } from './AvatarEntry';
import { RoleAvatarItemView } from './RoleAvatarItemView';
import { RoleAvatarView } from './RoleAvatarView';

/** Portraits that belong together, below a title. */
export class RoleAvatarGroupView extends UIView {
  /** Templates of a portrait to wear, and of one to buy. */
  _avatarItem = prefabRef();
  _buyItem = prefabRef();

  /** The VIP level that the group is for. */
  level = 0;

  private _title = ref(RichText, 'header/title');
  private _body = ref(Node, 'body');

  set title(text: string) {
    this._title.text = StringUtil.wrapOutline(text);
  }

  addChild(
    parent: AvatarScreen,
    avatar: string,
    type: number,
    ident: number,
    vipLevel: number,
  ): void {
    // The class of the screen picks the template: `RoleAvatarView` gets portraits to wear, another
    // screen gets portraits for sale.
    const isWorn = parent instanceof RoleAvatarView;
    const node = instantiate(isWorn ? this._avatarItem : this._buyItem);
    const item = node.getComponent(RoleAvatarItemView);
    if (item && isWorn) {
      const { imgType, imgId } = Account.get().role.master;
      // Kind and id must both match before a portrait counts as the worn one.
      item.inUse = imgType === type && imgId === ident;
    }
    item?.init(parent, avatar, type, ident, vipLevel);
    this._body.addChild(node);
  }

  setGot(ident: number): void {
    // An id that is not in this group is ignored, so a caller may try the same id on several
    // groups.
    this._items.find((item) => item.ident === ident)?.setGot();
  }

  hasChildren(): boolean {
    return this._body.children.length > 0;
  }

  removeAllAvatar(): void {
    this._body.destroyChildren();
  }

  private get _items(): RoleAvatarItemView[] {
    return this._body.getComponentsInChildren(RoleAvatarItemView);
  }
}
