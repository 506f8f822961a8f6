/*
 * Checks rank and gold, then asks the player to confirm before requesting more slots from the
 * server. Nothing is deducted or added here.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfSlots } from '@/rules/generalSlots';
import { StaticData } from '@/static_data/StaticData';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

/** The office from which more generals may serve the player. */
const FIRST_OFFICE = 99;

/** Offers room for more generals. */
export function buyGeneralSlots(): void {
  const { role } = Account.get();
  const office = StaticData.instance.prestigeConfig.getOfficerByExp(role.prestigeInfo?.exp ?? 0);
  // A missing office is refused like one that is too low; 98 fails and 99 passes.
  if (!office || office.ident < FIRST_OFFICE) {
    warn('general.generallist.text4');
    return;
  }
  // The price depends on the slots already owned, and gold equal to it is enough.
  const price = priceOfSlots(role.general.getGenralMaxNum());
  if (role.gold < price) {
    warn('general.generallist.text2');
    return;
  }
  const question = markedText('general.addpos.1', price);
  MessageBox.Show(question, '', () => {
    ask(Protocol.C_2_S_ADD_GENERAL_NUMS, {}, Protocol.S_2_C_ADD_GENERAL_NUMS);
  });
}
