import { UIView } from '@/core/common/UIView';

/** Rules of refining. */
export class RefineTipHelpPopView extends UIView {}
