import { UIView } from '@/core/common/UIView';

/** Rules of the lantern festival. */
export class LaternDescView extends UIView {}
