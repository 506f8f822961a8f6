import { HARVESTS_A_DAY } from '@/rules/stores';
import type { Player } from '../Player';

const [HARVESTS, ORDERS] = ['harvests', 'order purchases'];

/** Number of harvests left today. */
export const harvestsLeft = ({ today }: Player): number => HARVESTS_A_DAY - today.get(HARVESTS);
export const noteHarvest = ({ today }: Player): void => today.add(HARVESTS);

/** Number of military orders bought today. */
export const orderPurchases = ({ today }: Player): number => today.get(ORDERS);
export const noteOrderPurchase = ({ today }: Player): void => today.add(ORDERS);

/** Seconds of online time until each of the day's eight envelopes; a quick day is over after 24 minutes. */
export const ENVELOPE_TIMES = [10, 60, 180, 300, 480, 720, 960, 1200];
