import { VexaPath } from '@/config/VexaPath';

/** Effects for a won skin: first the light that breaks out, then the one that stays. */
export const REVEAL = {
  burst: `${VexaPath.EFFECT_UI}collected_general/QT200_1`,
  glory: `${VexaPath.EFFECT_UI}collected_general/QT200_2`,
} as const;
