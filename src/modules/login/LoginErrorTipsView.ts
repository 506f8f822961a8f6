import { UIView } from '@/core/common/UIView';

/** Tells players of the App Store's editions why a login may fail. */
export class LoginErrorTipsView extends UIView {}
