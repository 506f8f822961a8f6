import type { RoleAvatarItemView } from './RoleAvatarItemView';

/** A screen that shows portraits to choose from. */
export interface AvatarScreen {
  onAvatarChoose(item: RoleAvatarItemView): void;
}

/** A portrait that the player may take. */
export interface AvatarEntry {
  parent: AvatarScreen;
  /** The path of its picture. */
  avatar: string;
  /** Kind of the portrait, and its number in that kind. */
  type: number;
  ident: number;
  /** The VIP level that it belongs to; 0 for everybody's. */
  vip_level: number;
}
