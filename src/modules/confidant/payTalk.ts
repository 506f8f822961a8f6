import { Account } from '@/cache/account/Account';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

/** Starts a talk, after a question if it costs gold. The price may have risen before the answer. */
export function payTalk(talk: () => void): void {
  const { role } = Account.get();
  const price = role.confidant.getTalkPrice();
  if (price === 0) {
    talk();
    return;
  }
  const question = markedText('wifeandson.nonoitce3', price);
  const option = new MessageBoxOption(question);
  option.consumeTip = ConsumeTipEnum.BOSOM_FRIEND_TALK;
  option.success = () => {
    const newPrice = role.confidant.getTalkPrice();
    if (role.gold < newPrice) {
      warn('cities.battle.text120');
    } else if (newPrice > price) {
      payTalk(talk);
    } else {
      talk();
    }
  };
  MessageBox.Show(option);
}
