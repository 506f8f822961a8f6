/*
 * Checks the lord's level, the static rows, the country, whether the general is known already and
 * the number of tokens, in this order, and stops at the first obstacle. Each obstacle has its own
 * warning, except a missing row, which ends the call silently. If nothing stands in the way, a
 * message box asks, and the exchange is requested once the player agrees. The tokens are not
 * counted down here.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { isKnown } from '@/core/common/goods';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { TOKEN_MERGE_LEVEL } from '@/rules/tokens';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { GeneralJsonData } from '@/static_data/GeneralJsonData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/** Asks whether tokens shall call their general, or says why they cannot. */
export function mergeTokens({ ident, num }: CostInfoData): void {
  const { role } = Account.get();
  if (role.level < TOKEN_MERGE_LEVEL) {
    warn('token.text11');
    return;
  }
  const { token: tokens, general: generals, types } = StaticData.instance;
  const token = tokens.getItemById(ident);
  const row = token && generals.getItemById(token.generalId);
  if (!token || !row) {
    return;
  }
  const general = new GeneralJsonData(row);
  if (![role.countryId, COUNTRY_TYPE.QUN].includes(general.country)) {
    warn('token.text1');
  } else if (isKnown(general.ident)) {
    warn('token.text3');
  } else if (num < Math.trunc(token.compNum)) {
    warn('token.text4');
  } else {
    // The text wants six hex digits: without the padding 0x00ff6c would come out as ff6c.
    const color = types.getQualityColor(row.qualityType).toString(16).padStart(6, '0');
    MessageBox.Show(getText('token.text2', token.name, color, general.name), '', () => {
      ask(
        Protocol.C_2_S_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
        { ident },
        Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN,
      );
    });
  }
}
