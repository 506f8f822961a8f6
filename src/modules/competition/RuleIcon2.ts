import { View } from '@/core/common/View';

/** The phases of a round, among the rules. */
export class RuleIcon2 extends View {}
