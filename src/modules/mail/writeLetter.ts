import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Lays a new letter to another player on the desk. */
export function writeLetter(name: string): void {
  const letter = { name, title: '' };
  UIManager.instance.open(ViewModule.ALL_MAIL_VIEW, MAIL_TYPE.MAIL_TYPE_PLAYER, letter);
}
