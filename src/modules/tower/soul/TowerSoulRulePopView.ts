import { View } from '@/core/common/View';

/** How the souls are fed, dealt anew and locked. */
export class TowerSoulRulePopView extends View {}
