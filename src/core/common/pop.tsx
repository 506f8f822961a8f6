import { Component, ease, instantiate, type Node, tween } from '@/engine';
import { PressShrink } from '@/engine/PressShrink';
import { Pic } from '@/theme/Pic';
import { LIGHT, layOver, withLight } from './shine';

const SECONDS = 0.35;
const SWELL = { scale: 1.14, seconds: 0.12 } as const;
const GLINTS = 6;

/** The smallest of three ranks of joy: what is taken, bought or put on jumps, and a few glints fly from it. */
export function pop(node: Node, sound = '42-Pop'): void {
  withLight(node, sound, () => {
    (node.getComponent(Jump) ?? node.addComponent(Jump)).play();
    const glints = instantiate(
      <node name="pop">
        {Array.from({ length: GLINTS }, () => (
          <Pic path={`${LIGHT}glint`} size={[30, 30]} />
        ))}
      </node>,
    );
    layOver(node, glints, SECONDS);
    const reach = Math.min(60, Math.hypot(node.width, node.height) / 2);
    glints.children.forEach((glint, index) => {
      const angle = ((index + 0.25) / GLINTS) * 2 * Math.PI;
      const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach];
      glint.setPosition(x / 2, y / 2);
      tween(glint)
        .to(SECONDS, { x: x * 1.4, y: y * 1.4, opacity: 0 }, ease.sineOut)
        .start();
    });
  });
}

/** Scales only the drawing; the node keeps its place and size for layouts. */
class Jump extends Component {
  private readonly _shrink = new PressShrink(this);

  play(): void {
    this._shrink.to(SWELL.scale);
    this.scheduleOnce(() => this._shrink.to(1), SWELL.seconds);
  }
}
