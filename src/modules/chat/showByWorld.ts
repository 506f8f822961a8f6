import { Account } from '@/cache/account/Account';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import type { Node } from '@/engine';

/** Whether these channels are those of the old world; others are everywhere. */
const IS_OLD: ReadonlyMap<number, boolean> = new Map([
  [ChatMsgType.CHAT_CROPS, true],
  [ChatMsgType.CHAT_AREA, true],
  [ChatMsgType.CHAT_REDLAND_WORLD, false],
  [ChatMsgType.CHAT_REDLAND_COUNTRY, false],
  [ChatMsgType.CHAT_REDLAND_LEGION, false],
]);

/** Shows the switches for the player's world, whose names end in "_" and the channel. */
export function showByWorld(switches: Node): void {
  const isInOld = Account.get().role.newWorld.playerStatus === NEW_WORLD_PALYER_STATUS.OLD_WORLD;
  for (const node of switches.children) {
    const isOld = IS_OLD.get(channelOf(node));
    if (isOld !== undefined) {
      node.active = isOld === isInOld;
    }
  }
}

/** The number in a name such as "tog_13". */
export function channelOf({ name }: Node): number {
  return Number(name.slice(name.indexOf('_') + 1));
}
