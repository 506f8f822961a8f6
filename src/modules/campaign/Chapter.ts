import type { CampaignRow } from '@/static_data/CampaignRow';
import type { EliteRow } from '@/static_data/EliteCfgJson';

/** Row of a chapter, either of the campaign or of the elite table. */
export type Chapter = CampaignRow | EliteRow;
