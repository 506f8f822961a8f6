import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { type Node, type Point, WrapMode } from '@/engine';

/** Half the usual speed: ten pictures a second. */
const SPEED = 0.5;

/**
 * Plays an effect on a node once, then removes it. `loaded` is called when its pictures are there.
 */
export function playOnce(
  parent: Node,
  name: string,
  { x, y }: Point,
  { z = 0, loaded = null }: { z?: number; loaded?: (() => void) | null } = {},
): SingleEffectNode {
  const effect = new SingleEffectNode();
  effect.speed = SPEED;
  effect.setPosition(x, y);
  parent.addChild(effect, z);
  const drop = () => effect.destroy();
  effect.load(VexaPath.EFFECT + name, true, WrapMode.Normal, true, loaded, drop);
  return effect;
}
