/*
 * Plays two motions in turn on one node and counts 'animation-finished', which only the motion
 * with an end may announce.
 */
import { expect, test } from 'vitest';
import { Animator, clock, instantiate, screen, tween } from '.';

test('an endless motion goes on, and one with an end reports it', () => {
  const node = instantiate(
    <node>
      <Animator
        motions={{
          sway: (mover) => tween(mover).by(1, { x: 10 }).forever(),
          hop: (mover) => tween(mover).by(1, { y: 10 }),
        }}
      />
    </node>,
  );
  screen.root.addChild(node);
  const animator = node.getComponent(Animator)!;
  let ends = 0;
  node.on('animation-finished', () => ends++);
  animator.play('sway');
  // At 10 per second, 3.5 seconds move it by 35.
  clock.run(3.5, 0.1);
  expect([Math.round(node.x), ends, animator.isPlaying]).toEqual([35, 0, true]);
  animator.play('hop');
  clock.run(2, 0.1);
  // Starting `hop` halts `sway`, so x stays at 35.
  expect([Math.round(node.x), node.y, ends, animator.isPlaying]).toEqual([35, 10, 1, false]);
});
