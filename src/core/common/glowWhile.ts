import { type Node, WrapMode } from '@/engine';
import { SingleEffectNode } from './SingleEffectNode';

const NAME = 'glow';

/** Lets a ring of light go round a button as long as something waits there. */
export function glowWhile(
  isDue: boolean,
  button: Node,
  path: string,
  place: { y?: number; scale?: number } = {},
): void {
  const known = button.find(NAME);
  if (!isDue) {
    known?.destroy();
  } else if (!known) {
    const glow = Object.assign(new SingleEffectNode(), { name: NAME, sample: 10 }, place);
    // The caption stays readable.
    button.addChild(glow, -1);
    glow.load(path, true, WrapMode.Loop, false);
  }
}
