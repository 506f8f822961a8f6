import { AudioMgr } from '@/core/manager/AudioMgr';
import { assets, ease, instantiate, type Node, Picture, SpriteFrame, tween } from '@/engine';

const PICTURES = 'ui/scenes/weight/';
const SIZE = 320;
const SECONDS = 0.8;
const TOP = 10_000;

/** Light breaks from what has just risen or been won, with its sound. */
export function shine(node: Node, sound = ''): void {
  if (sound) {
    void AudioMgr.instance.playSfx(sound);
  }
  assets.load(`${PICTURES}burst`, SpriteFrame, (_error, frame) => {
    if (frame && node.activeInScene) {
      light(node);
    }
  });
}

function light(node: Node): void {
  const glow = instantiate(
    <node name="shine">
      {['burst', 'ring'].map((name) => (
        <node name={name} size={[SIZE, SIZE]}>
          <Picture sizing="custom" path={PICTURES + name} />
        </node>
      ))}
    </node>,
  );
  glow.setPosition((0.5 - node.anchorX) * node.width, (0.5 - node.anchorY) * node.height);
  glow.scale = Math.max(node.width, node.height) / SIZE;
  node.addChild(glow, TOP);
  grow(glow.find('burst'), 0.5, 1.3, 24);
  grow(glow.find('ring'), 0.2, 1.6, 0);
  tween(glow)
    .delay(SECONDS)
    .call(() => glow.destroy())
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
