import { UIView } from '@/core/common/UIView';
import type { NodeAgreement } from './NodeAgreement';
import { TouchGap } from './TouchGap';

/** Way to log in on the account login screen. All of them share its agreement tick. */
export abstract class LoginPanel extends UIView {
  _layoutAgreement!: NodeAgreement;

  protected readonly _touchGapMap = new TouchGap();
}
