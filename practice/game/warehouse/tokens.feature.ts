/*
 * Exchanges tokens for generals and sells tokens. Both requests check everything before pay()
 * takes the tokens, and the gain and the answer follow only if it succeeds; a refused request gets
 * no answer.
 */
import { COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfTokens, TOKEN_MERGE_LEVEL } from '@/rules/tokens';
import { GeneralJson } from '@/static_data/GeneralJson';
import { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { Token } from '@/static_data/Token';
import { feature } from '../feature';
import { isMet } from '../general/generals';
import { table } from '../table';

const tokens = table(Token);
const generals = table(GeneralJson);

/** Tokens of generals: enough of them recruit him once; others can be sold. */
export default feature((player, { on, send, pay, gain }) => {
  // Idents of the tokens already exchanged, so that each recruits its general once. The client
  // gets the same list on request.
  const called = new Set<number>();
  const left = (ident: number) => player.goods.get(Kind.TOKEN, ident);

  /**
   * Whether a general can be recruited: he belongs to the player's country and does not serve him
   * yet.
   */
  const wouldCome = (generalId: number): boolean => {
    const row = generals.getItemById(generalId);
    if (!row || player.level < TOKEN_MERGE_LEVEL) return false;
    const { country } = new GeneralJsonData(row);
    // Generals of QUN come to players of any country, others only to their own.
    return (
      !isMet(player, generalId) && [COUNTRY_TYPE.QUN, player.info.country_id].includes(country)
    );
  };

  on(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, () =>
    send(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO, { tokens: [...called] }),
  );
  on(Protocol.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, ({ ident }) => {
    const token = tokens.getItemById(ident);
    if (!token || called.has(ident) || !wouldCome(token.generalId)) return;
    // For tokens, value is the ident and num the amount to pay.
    if (!pay({ costType: Kind.TOKEN, value: ident, num: token.compNum })) return;
    called.add(ident);
    gain({ costType: Kind.GENERAL, value: token.generalId, num: 1 });
    send(Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, { ident, num: left(ident) });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_SELL, ({ ident, num }) => {
    const token = tokens.getItemById(ident);
    // The amount must be positive before pay() sees it.
    if (!token || num <= 0 || !pay({ costType: Kind.TOKEN, value: ident, num })) return;
    gain(priceOfTokens(token, num));
    send(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL, { ident, num: left(ident) });
  });
});
