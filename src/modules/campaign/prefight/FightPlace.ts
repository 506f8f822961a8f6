import type { CampaignRow } from '@/static_data/CampaignRow';

/** Chapter of an enemy, in the campaign or an elite one. */
export type FightPlace = Pick<CampaignRow, 'ident' | 'type' | 'Buffs'>;
