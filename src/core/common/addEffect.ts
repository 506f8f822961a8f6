import { type Node, WrapMode } from '@/engine';
import { SingleEffectNode } from './SingleEffectNode';

/** A ring of light that goes round a button again and again. */
export function addEffect(
  button: Node,
  path: string,
  place: { y: number; scale?: number },
): SingleEffectNode {
  const effect = new SingleEffectNode();
  effect.sample = 10;
  Object.assign(effect, place);
  // The caption stays readable.
  button.addChild(effect, -1);
  effect.load(path, true, WrapMode.Loop, false);
  return effect;
}
