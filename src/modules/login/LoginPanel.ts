import { UIView } from '@/core/common/UIView';
import type { NodeAgreement } from './NodeAgreement';
import { TouchGap } from './TouchGap';

/** One way to log in on the account login screen, which shares its agreement tick with all of them. */
export abstract class LoginPanel extends UIView {
  _layoutAgreement!: NodeAgreement;

  protected readonly _touchGapMap = new TouchGap();
}
