import { View } from '@/core/common/View';

/** Rules of feeding, resetting and locking the souls. */
export class TowerSoulRulePopView extends View {}
