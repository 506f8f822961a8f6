/*
 * Builds a node with two hidden words and an animator whose two clips come from one motion
 * factory. Starting a clip turns on the child whose name equals the clip's argument and turns the
 * others off, so no word of an earlier result stays behind.
 */
import { Animator, BRUSH_FONT, ease, Label, type Motion, tween } from '@/engine';
import { INK } from '@/theme';
import type { Place } from '@/theme/place';

/** Animation that presses a word over the lesson like a seal. */
const press =
  (verdict: string): Motion =>
  (node) => {
    for (const word of node.children) {
      word.active = word.name === verdict;
    }
    // Starts large and transparent so that the shrinking reads as a stamp coming down. The parts
    // take 0.18 + 0.5 + 0.2, or 0.88 seconds in all.
    Object.assign(node, { scale: 2, opacity: 0 });
    return tween(node)
      .to(0.18, { scale: 1, opacity: 255 }, ease.sineIn)
      .delay(0.5)
      .to(0.2, { opacity: 0 });
  };

/**
 * The first entry becomes the node's name and must equal the argument that `motions` gives to
 * `press`.
 */
const WORDS = [
  ['success', '#child.study.learnt#', INK.gold],
  ['failure', '#child.study.missed#', INK.sand],
] as const;

/** Result of a lesson: its `Animator` plays "rebuild_suc" or "rebuild_fail". */
export const Verdict = (place: Place) => (
  <node {...place}>
    <Animator
      defaultClip="rebuild_suc"
      motions={{ rebuild_suc: press('success'), rebuild_fail: press('failure') }}
    />
    {WORDS.map(([name, text, color]) => (
      <node name={name} color={color} angle={-8} active={false}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={64}
          outlineWidth={8}
          outlineColor={0x2d0806}
          text={text}
        />
      </node>
    ))}
  </node>
);
