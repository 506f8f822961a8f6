import { assets, ease, instantiate, type Node, SpriteFrame, tween } from '@/engine';
import { Pic } from '@/theme/Pic';
import { playAsOne } from './playAsOne';

export const LIGHT = 'ui/scenes/weight/';
const SIZE = 320;
const SECONDS = 0.8;
const TOP = 10_000;

/** The middle of three ranks of joy: light breaks from what has risen. What is only taken or bought shall `pop`. */
export function shine(node: Node, sound = '43-Shine'): void {
  withLight(node, sound, () => {
    const glow = instantiate(
      <node name="shine">
        {['burst', 'ring'].map((name) => (
          <Pic name={name} path={LIGHT + name} size={[SIZE, SIZE]} />
        ))}
      </node>,
    );
    glow.scale = Math.max(node.width, node.height) / SIZE;
    layOver(node, glow, SECONDS);
    grow(glow.find('burst'), 0.5, 1.3, 24);
    grow(glow.find('ring'), 0.2, 1.6, 0);
  });
}

/** Plays the sound, and shows light as soon as there are pictures of it, if the node can still be seen. */
export function withLight(node: Node, sound: string, show: () => void): void {
  if (sound) {
    playAsOne(sound);
  }
  assets.load(`${LIGHT}burst`, SpriteFrame, (_error, frame) => {
    if (frame && node.activeInScene) {
      show();
    }
  });
}

/** Shows light over the middle of a node for some seconds. */
export function layOver(node: Node, light: Node, seconds: number): void {
  light.position = node.middle;
  node.addChild(light, TOP);
  tween(light)
    .delay(seconds)
    .call(() => light.destroy())
    .start();
}

function grow(node: Node | null, from: number, to: number, angle: number): void {
  if (node) {
    node.scale = from;
    tween(node).to(SECONDS, { scale: to, angle }, ease.quintOut).start();
    tween(node)
      .delay(SECONDS / 3)
      .to((SECONDS * 2) / 3, { opacity: 0 })
      .start();
  }
}
