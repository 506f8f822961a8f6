import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { PRICE_OF_BRIBE, priceOfRematch } from '@/rules/ancientCity';
import { askForGold } from '@/utils/askForGold';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

// Choices after a defeat. Each function asks the player first, and calls back after his decision.

export function askForRematch(onDecided: () => void): void {
  const { instance: city } = AncientCity;
  const price = priceOfRematch(city.challengeNum);
  askForGold('dialog.ancientCity.text90', price, ConsumeTipEnum.ANCIENT_CITY_7, () => {
    city.challengeNum++;
    city.msg.attackNpcReq(() => {
      city.challengeNum--;
    });
    onDecided();
  });
}

/** The troop lets him go with all that he has found. */
export function askForBribe(troop: string, onDecided: () => void): void {
  const pay = () => {
    AncientCity.instance.msg.bribeReq();
    onDecided();
  };
  askForGold(
    'dialog.ancientCity.text61',
    PRICE_OF_BRIBE,
    ConsumeTipEnum.ANCIENT_CITY_4,
    pay,
    troop,
  );
}

/** Asks whether to leave, which loses all finds. */
export function askToQuit(): void {
  MessageBox.Show(getText('ancientCity.quit.ask'), '', () => AncientCity.instance.msg.quitReq());
}
