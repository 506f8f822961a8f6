import type { CampaignRow } from '@/static_data/CampaignRow';

/** Where an enemy stands: a chapter of the campaign, or an elite one. */
export type FightPlace = Pick<CampaignRow, 'ident' | 'type' | 'Buffs'>;
