/*
 * Builds one record of chat pictures keyed by number. Each entry only holds on to its number until
 * its paint method receives a pen. Faces are layered from named shapes, while channel tags are
 * drawn straight onto the canvas with their name as text.
 */
import type { Drawing } from './Drawing';
import { paintShape } from './paintShape';
import { TEXT_FONT } from './palette';
import { downwards, ramp } from './ramp';

const SIZE = 40;
const FIRST = 10;
const LAST = 29;
/** The rose is no face. */
const ROSE = 28;
const RED_WITH_ANGER = 15;

/** Names of the chat channels, by their number. */
const CHANNELS: Readonly<Record<number, string>> = {
  0: '系统',
  1: '世界',
  2: '国家',
  3: '军团',
  4: '区域',
  5: '私聊',
  6: '战斗',
  7: '阵营',
  8: '势力',
  12: '队伍',
  13: '天下',
  14: '国战',
  15: '盟军',
};

/** The pictures of the chat: the faces 10 to 29, and the channels, whose names begin at 100. */
export function chatPictures(): Record<string, Drawing> {
  const pictures: Record<string, Drawing> = {};
  for (let face = FIRST; face <= LAST; face++) pictures[face] = facePicture(face);
  for (const [channel, name] of Object.entries(CHANNELS)) {
    // Object.entries yields string keys, so Number is needed: 100 + '4' would give '1004'. The
    // offset puts channel 12 at 112, clear of face 12.
    pictures[100 + Number(channel)] = channelPicture(name, Number(channel));
  }
  return pictures;
}

function facePicture(face: number): Drawing {
  return {
    width: SIZE,
    height: SIZE,
    paint(pen) {
      if (face !== ROSE) {
        const skin = face === RED_WITH_ANGER ? 'f0866a → d8482f' : 'ffe3b4 → f0b878';
        paintShape(pen, 'emoji.base', { S: ramp(skin) });
        paintShape(pen, 'emoji.blush');
      }
      paintShape(pen, `emoji.${face}`);
    },
  };
}

const TAGS = ['b8382a', 'c08a35', '3e7152', '3c5f86', '2f7471', 'a05a8a', '6a4a82'];

function channelPicture(name: string, channel: number): Drawing {
  return {
    width: 48,
    height: 24,
    paint(pen) {
      // There are more channels than colours, so the remainder wraps: channel 12 takes entry 5,
      // and channel 7 shares entry 0 with channel 0.
      const colour = TAGS[channel % TAGS.length]!;
      pen.fillStyle = '#150a07';
      pen.fillRect(0, 0, 48, 24);
      // The gradient ends at 60, far below the tag's height of 24, so its dark end is never
      // reached.
      pen.fillStyle = downwards(pen, ramp(`${colour} → 2a1811`), -4, 60);
      pen.fillRect(1.5, 1.5, 45, 21);
      pen.font = `700 17px ${TEXT_FONT}`;
      pen.textAlign = 'center';
      pen.textBaseline = 'middle';
      pen.fillStyle = '#fff0c6';
      pen.fillText(name, 24, 12.5);
    },
  };
}
