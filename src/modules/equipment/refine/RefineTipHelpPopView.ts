import { UIView } from '@/core/common/UIView';

/** How refining works. */
export class RefineTipHelpPopView extends UIView {}
