import { UIView } from '@/core/common/UIView';

/** The rules of nobility, and all its titles. */
export class ProtectRuleView extends UIView {}
