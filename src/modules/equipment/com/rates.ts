import { ATTACK_TYPE } from '@/core/enum/ItemEnum';
import { NO_OFFER } from '@/rules/rebuild';

/** Offered changes of an item's rates by rebuilding; `NO_OFFER` in each for none. */
export interface RateOffer {
  epcritrate: number;
  epbeatbackrate: number;
  epdecinjurerate: number;
}

/** The rates of an item in the order in which every screen shows them, by the names that they have here and there. */
export const RATES = [
  {
    kind: ATTACK_TYPE.CRIT,
    title: '49',
    value: 'critRateVal',
    offer: 'epcritrate',
    result: 'epcritresult',
  },
  {
    kind: ATTACK_TYPE.BATE_BACK,
    title: '51',
    value: 'beatBackRateVal',
    offer: 'epbeatbackrate',
    result: 'epbeatbackresult',
  },
  {
    kind: ATTACK_TYPE.DEC_INJURE,
    title: '52',
    value: 'decInjureRateVal',
    offer: 'epdecinjurerate',
    result: 'epdecinjureresult',
  },
] as const;

export const NOTHING_OFFERED: RateOffer = {
  epcritrate: NO_OFFER,
  epbeatbackrate: NO_OFFER,
  epdecinjurerate: NO_OFFER,
};

/** Rebuilding changes all rates at once; a stone only one of them. */
export const isRebuilt = (offer: RateOffer): boolean =>
  RATES.every((rate) => offer[rate.offer] !== NO_OFFER);
export const isInjected = (offer: RateOffer): boolean =>
  !isRebuilt(offer) && RATES.some((rate) => offer[rate.offer] !== NO_OFFER);
