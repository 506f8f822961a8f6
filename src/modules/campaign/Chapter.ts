import type { CampaignRow } from '@/static_data/CampaignRow';
import type { EliteRow } from '@/static_data/EliteCfgJson';

/** What the map screen shows: a chapter of the campaign, or an elite one, which has a table of its own. */
export type Chapter = CampaignRow | EliteRow;
