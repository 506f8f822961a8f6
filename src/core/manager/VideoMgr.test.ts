/*
 * Runs films on a bare node that takes the place of the interface layer, and drives them with
 * player events and the simulated clock.
 */
import { expect, test, vi } from 'vitest';
import { clock, Node, screen, VideoPlayer } from '@/engine';
import { VideoMgr } from './VideoMgr';

const layer = new Node('ui');
screen.root.addChild(layer);
vi.mock('./UIManager', () => ({
  UIManager: {
    instance: {
      // A getter, since the mock is hoisted above the layer and may read it only when a film
      // starts.
      get ui() {
        return layer;
      },
    },
  },
}));

const player = () => layer.children[0]?.getComponent(VideoPlayer);

test('a new film ends the one before, a tap halts it, and at its end it goes', () => {
  const mgr = new VideoMgr();
  const ends: string[] = [];
  mgr.playWithUrl('a.mp4', 'remote', () => ends.push('a'));
  mgr.playWithUrl('b.mp4', 'remote', () => ends.push('b'));
  expect(ends).toEqual(['a']);
  clock.run(0.1);
  expect(player()?.isPlaying).toBe(true);
  player()?.node.emit('video-tapped', player()!);
  clock.run(5);
  expect(player()?.isPlaying).toBe(false);
  // The first tap paused the film, so five seconds passed without an end; this one resumes it.
  player()?.node.emit('video-tapped', player()!);
  clock.run(5);
  expect(ends).toEqual(['a', 'b']);
  expect(layer.children).toEqual([]);
});

test('the volume stays between 0 and 1', () => {
  const mgr = new VideoMgr();
  mgr.playWithUrl('a.mp4');
  // VideoMgr passes both values on unchanged; the player does the limiting.
  const volumes = [1.5, -0.2].map((volume) => {
    mgr.volume = volume;
    return player()?.volume;
  });
  expect(volumes).toEqual([1, 0]);
  mgr.destroy();
});
