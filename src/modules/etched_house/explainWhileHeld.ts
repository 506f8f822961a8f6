import { CommonTips, TIPS_POS_TYPE, TIPS_TRIGGER_MODE } from '@/core/common/CommonTips';
import type { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import type { Node, Point } from '@/engine';

/** Shows a tip at a fixed place for as long as a finger rests on the node. */
export function explainWhileHeld(
  node: Node,
  path: TIPS_PATH,
  place: Point,
  params: () => unknown[],
): CommonTips {
  const tips = node.addComponent(CommonTips);
  tips.triggerMode = TIPS_TRIGGER_MODE.PRESS;
  tips.posType = TIPS_POS_TYPE.PERMANENT;
  tips.permanentPos = place;
  tips.pfbFun = () => path;
  tips.paramFun = params;
  return tips;
}
