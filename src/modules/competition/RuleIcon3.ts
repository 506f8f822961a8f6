import { View } from '@/core/common/View';

/** What a victory brings, among the rules. */
export class RuleIcon3 extends View {}
