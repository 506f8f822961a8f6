import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';

/** Takes over how many of a token the player has left. */
export function setTokens(ident: number, num: number): void {
  const { material } = Account.get().role;
  const tokens = material.getItemById(REWARD_GOODS_TYPE.TOKEN);
  if (Array.isArray(tokens) && tokens.some(([id]) => id === ident)) {
    material.updateResourceById(
      REWARD_GOODS_TYPE.TOKEN,
      tokens.map(([id, count]) => [id, id === ident ? num : count]),
    );
  }
}
