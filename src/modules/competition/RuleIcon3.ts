import { View } from '@/core/common/View';

/** Rewards of a victory, among the rules. */
export class RuleIcon3 extends View {}
