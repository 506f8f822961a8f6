import type { GeneralCardRow } from '@/static_data/GeneralCard';
import { StaticData } from '@/static_data/StaticData';

/** Fields of a card that describe its gift. */
export type Gift = Pick<GeneralCardRow, 'generalId' | 'eqId'>;

/** The general's id on cards that give equipment instead. */
const NOBODY = 1;

export const isEquipmentCard = ({ generalId, eqId }: Gift): boolean =>
  generalId === NOBODY && eqId > 0;

/** The table row of what a card gives. */
export function giftOf(card: Gift) {
  const { equipment, general } = StaticData.instance;
  return isEquipmentCard(card)
    ? equipment.getItemById(card.eqId)
    : general.getItemById(card.generalId);
}
