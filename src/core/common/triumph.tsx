import { UIManager } from '@/core/manager/UIManager';
import { instantiate, type Node, Picture } from '@/engine';
import { GreatLetters } from '@/theme';
import { Pic } from '@/theme/Pic';
import { LIGHT, withLight } from './shine';
import { TriumphScene } from './TriumphScene';

/** Large enough to darken the screen from any place on it. */
const DARK = 7200;
/** The stroke lies below the node, but never at the very foot of the screen. */
const BELOW = 80;
const LOWEST = -250;

/**
 * The greatest of three ranks of joy, for a step that takes days: all but the node lies in the dark, and a stroke says in
 * a few letters what has been reached. What is new to the player appears on its own stage instead, `WON_VIEW`.
 */
export function triumph(node: Node, words: string): void {
  withLight(node, '44-Triumph', () => {
    const { tips } = UIManager.instance;
    const { x, y } = tips.toLocal(node.toWorld(node.middle));
    const scene = instantiate(
      <node name="triumph">
        <TriumphScene />
        <Pic name="spot" path={`${LIGHT}spot`} size={[DARK, DARK]} opacity={0} x={x} y={y} />
        <Pic name="ring" path={`${LIGHT}ring`} size={[640, 640]} scale={0.2} x={x} y={y} />
        <Stroke words={words} y={Math.max(LOWEST, y - node.height / 2 - BELOW)} />
      </node>,
    );
    tips.addChild(scene);
  });
}

const Stroke = ({ words, y }: { words: string; y: number }) => (
  <node name="stroke" y={y}>
    <node name="ink" size={[760, 132]} anchor={[0, 0.5]} x={-380} scale={[0, 1]}>
      <Picture sizing="custom" path="ui/scenes/won/stroke/red" />
    </node>
    <GreatLetters name="words" text={words} size={76} opacity={0} scale={1.5} y={4} />
  </node>
);
