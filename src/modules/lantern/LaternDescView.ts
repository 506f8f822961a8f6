import { UIView } from '@/core/common/UIView';

/** How wishes rise, and who helps them. */
export class LaternDescView extends UIView {}
