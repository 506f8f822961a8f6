import { type Button, Label, Node, type Sprite, setGrey } from '@/engine';

/** Build queues by VIP level; higher levels have as many as the last one. */
const BUILD_QUEUES = [3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8];

/** Small helpers for the parts of a screen. */
export class CCUtil {
  /** Sets the caption of a button. */
  static btnName(button: Button, text: string): void {
    const label = button.node.getComponentInChildren(Label);
    if (label) {
      label.text = text;
    }
  }

  /** Draws a picture without its colours, or as it is again. */
  static setGray(target: Node | Sprite, grey = true): void {
    setGrey(target instanceof Node ? target : target.node, grey, false);
  }

  static getVipBuildTeamNum(vipLevel: number): number {
    return BUILD_QUEUES[vipLevel] ?? BUILD_QUEUES[BUILD_QUEUES.length - 1];
  }

  /** The first VIP level with so many build queues, 0 when there is none. */
  static getBuildTeamNumNeedVip(queues: number): number {
    return Math.max(0, BUILD_QUEUES.indexOf(queues));
  }
}
