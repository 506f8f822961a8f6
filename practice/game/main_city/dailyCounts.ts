import { HARVESTS_A_DAY } from '@/rules/stores';
import type { Player } from '../Player';

const [HARVESTS, ORDERS] = ['harvests', 'order purchases'];

/** Number of harvests left today. */
export const harvestsLeft = ({ today }: Player): number => HARVESTS_A_DAY - today.get(HARVESTS);
export const noteHarvest = ({ today }: Player): void => today.add(HARVESTS);

/** Number of military orders bought today. */
export const orderPurchases = ({ today }: Player): number => today.get(ORDERS);
export const noteOrderPurchase = ({ today }: Player): void => today.add(ORDERS);
