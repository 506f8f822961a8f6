/*
 * Shows one portrait and reports a tap to the screen that owns it. Rows of a scroll list arrive
 * through `setData` and portraits of a group through `init`, where both paths meet. The item keeps
 * kind, id and VIP level so that the screen can read them back when it is tapped.
 */
import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, Node, optionalRef, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { AvatarEntry, AvatarScreen } from './AvatarEntry';

/** A portrait to choose, or to buy. */
export class RoleAvatarItemView extends SuperListItem {
  private _avatar = ref(Sprite, 'avatar');
  private _selected = ref(Node, 'selected');
  private _vip = ref(Node, 'vip');
  private _vipLevel = ref(Label, 'vip/level');
  /**
   * Optional because the template may lack this node; the setter then does nothing.
   */
  private _inUse = optionalRef(Node, 'inUse');
  /** Nodes of portraits for sale: the price, and the mark of owned ones. */
  private _price = optionalRef(Node, 'price');
  private _got = optionalRef(Node, 'got');

  private _parent: AvatarScreen | null = null;
  private _type = 0;
  private _ident = 0;
  private _level = 0;

  override setData({ parent, avatar, type, ident, vip_level }: AvatarEntry): void {
    this.init(parent, avatar, type, ident, vip_level);
  }

  override init(
    parent: AvatarScreen,
    avatar: string,
    type: number,
    ident: number,
    vipLevel: number,
  ): void {
    // The marks for selected, in use and owned are not touched here, so the screen has to set them
    // itself.
    this._parent = parent;
    this._type = type;
    this._ident = ident;
    this._level = vipLevel;
    showAsyncImage(this._avatar, avatar);
    // Level 0 means that no VIP level is needed, and it hides the badge together with its text.
    this._vip.active = vipLevel > 0;
    this._vipLevel.text = `VIP${vipLevel}`;
  }

  get imgType(): number {
    return this._type;
  }

  get ident(): number {
    return this._ident;
  }

  get vipLevel(): number {
    return this._level;
  }

  set selected(value: boolean) {
    this._selected.active = value;
  }

  set inUse(value: boolean) {
    if (this._inUse) {
      this._inUse.active = value;
    }
  }

  /**
   * The visible mark is itself the record of ownership, and a template without it counts as not
   * owned.
   */
  get isGot(): boolean {
    return this._got?.active ?? false;
  }

  setGot(): void {
    if (this._got && this._price) {
      this._got.active = true;
      this._price.active = false;
    }
  }

  onTap(): void {
    // A tap before `init` has no screen to go to and is dropped.
    this._parent?.onAvatarChoose(this);
  }
}
