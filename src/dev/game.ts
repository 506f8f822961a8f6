import { Account } from '@/cache/account/Account';
import { Toast } from '@/core/common/Toast';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, type Node, type Point, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { AdjustNum } from '@/utils/AdjustNum';
import { CCUtil } from '@/utils/CCUtil';
import { DialogUtil } from '@/utils/DialogUtil';
import { MessageBox } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** What the browser's console reaches as `game`. */
export const game = {
  Account,
  AdjustNum,
  assets,
  CCUtil,
  clock,
  Connection,
  DialogUtil,
  LoadingInfo,
  MessageBox,
  MOUDLE_TYPE,
  NoticeUtil,
  Protocol,
  screen,
  StaticData,
  StaticDataUtil,
  Toast,
  UIManager,
  ViewModule,
  placeOf,
};

/** Where on the page the middle of a node lies; `way` is its path on an open screen, or its name alone. */
function placeOf(view: string, way: string): Point {
  const root = UIManager.instance.getView(ViewModule[view as keyof typeof ViewModule])?.node;
  const node = root && (root.find(way) ?? findDeep(root, way));
  if (!node) {
    throw new Error(`The screen ${view} shows no "${way}"`);
  }
  const { width, height, anchorX, anchorY } = node;
  const middle = node.toWorld({ x: (0.5 - anchorX) * width, y: (0.5 - anchorY) * height });
  const stage = screen.canvas?.parentElement;
  const turn = new DOMMatrix(stage ? getComputedStyle(stage).transform : '');
  const { x, y } = turn.transformPoint(screen.toPage(middle));
  return { x, y };
}

function findDeep(node: Node, name: string): Node | null {
  for (const child of node.children.filter((one) => one.active)) {
    const found = child.name === name ? child : findDeep(child, name);
    if (found) {
      return found;
    }
  }
  return null;
}
