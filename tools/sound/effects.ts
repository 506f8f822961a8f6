/*
 * Holds the scores of the game's short sounds, sorted by rank. The instruments run while the table
 * is being built, so importing it already computes all the samples, and a score is then only a
 * list of finished sounds with start times and volumes. Track.of mixes such a list by addition, so
 * entries need not be in order of time, and the sound that ends last sets the length. Volumes
 * balance the parts of one score against each other; Track.finish brings the mix to the loudness
 * it is asked for.
 */
import { boom, clink, drum, flute, gong, horn, pluck, swish, wood } from './instruments';
import { pitch } from './scales';
import type { Score } from './Track';

/**
 * A plucked string, cut to 0.8 seconds where pluck itself would take 2.4, since its length often
 * decides how long an effect lasts: in '5-Collect' the last note starts at 0.11 and ends the sound
 * at 0.91. The string still sounds at that point, but pluck fades its tone out over the final 0.08
 * seconds, so a shorter length does not end in a click. The step goes through pitch to become
 * hertz, while clink, drum and wood are mostly given hertz directly.
 */
const note = (step: number, seconds = 0.8) => pluck(pitch(step), seconds);

/**
 * Short sounds of the game by name, as [time, sound, volume]. They have three ranks; sounds of a
 * rank are equally loud.
 */
export const effects: Record<'small' | 'middle' | 'great', Record<string, Score>> = {
  /** Frequent sounds: something is taken, bought or chosen, or sets out. */
  small: {
    '5-Collect': [
      [0, clink(1900, 0.4), 0.5],
      [0.07, clink(2400, 0.4), 0.5],
      [0.02, note(12), 0.8],
      [0.11, note(14), 0.8],
    ],
    '8-Market': [
      [0, clink(2000, 0.4), 0.6],
      [0.06, clink(2500, 0.4), 0.5],
      [0.13, clink(1900, 0.4), 0.6],
      [0.21, clink(2700, 0.4), 0.4],
    ],
    '9-Buy': [
      [0, clink(2000, 0.4), 0.8],
      [0.09, clink(2600, 0.5), 0.8],
      [0.09, note(15, 0.5), 0.3],
    ],
    '15-Reap': [
      [0, swish(0.2, 0.45), 0.7],
      [0.18, swish(0.22, 0.5), 0.8],
      [0.26, note(11), 0.7],
    ],
    '22-Pitch': [
      [0, wood(260), 1],
      [0.02, swish(0.16, 0.25), 0.6],
      [0.18, wood(240), 0.9],
    ],
    '24-Talk1': [[0, note(6, 0.5), 1]],
    '25-Talk2': [[0, note(9, 0.5), 1]],
    '26-Adorn': [
      [0, clink(1700, 0.4), 0.7],
      [0, drum(120, 0.3), 0.7],
      [0.04, swish(0.16, 0.3), 0.6],
    ],
    '29-Choose': [
      [0, wood(700), 1],
      [0, note(15, 0.3), 0.4],
    ],
    '36-Inbound': [
      [0, wood(210), 1],
      [0.12, wood(250), 0.8],
      [0.3, wood(210), 1],
      [0.42, wood(250), 0.8],
      [0.5, drum(75), 0.7],
    ],
    '39-Move': [
      [0, wood(230), 1],
      [0.1, wood(270), 0.8],
      [0.26, wood(230), 0.9],
      [0.36, wood(270), 0.7],
    ],
    '42-Pop': [
      [0, wood(820), 1],
      [0.04, clink(2500, 0.3), 0.35],
      [0.04, note(17, 0.35), 0.35],
    ],
    // Battles: several sounds overlap, so each is short and has a pitch of its own
    '45-Blow': [
      [0, clink(1400, 0.3), 0.7],
      [0, drum(100, 0.35), 1.1],
      [0, wood(300), 0.6],
      [0.03, swish(0.12, 0.5), 0.5],
    ],
    '46-Volley': [
      [0, wood(520), 0.7],
      [0.03, wood(460), 0.7],
      [0.02, swish(0.4, 0.4), 0.9],
      [0.12, swish(0.42, 0.45), 0.7],
      [0.2, swish(0.36, 0.35), 0.6],
    ],
    '47-Hooves': [0, 0.29, 0.58].flatMap((stride, index) => [
      [stride, wood(150), 0.7 + index * 0.15],
      [stride + 0.08, wood(185), 0.6 + index * 0.15],
      [stride + 0.15, drum(88, 0.16), 0.7 + index * 0.15],
    ]),
    '51-Refuse': [
      [0, drum(130, 0.14), 0.9],
      [0, wood(190), 0.8],
      [0.11, drum(105, 0.2), 1],
      [0.11, wood(160), 0.8],
    ],
  },

  /** Successes: something has risen, begins, or is made. */
  middle: {
    '6-Event': [
      [0, gong(pitch(8), 1.2), 0.7],
      [0.1, note(10), 0.7],
      [0.22, note(13), 0.7],
    ],
    '7-Production': [
      [0, clink(1400), 1],
      [0, wood(300), 0.8],
      [0, drum(110, 0.25), 0.5],
      [0.24, clink(1400), 0.8],
      [0.24, wood(300), 0.7],
    ],
    '12-Conscription': [
      [0, drum(95), 0.8],
      [0.16, drum(95), 0.6],
      [0.32, drum(95), 0.8],
      [0.5, drum(70), 1],
    ],
    '16-Strengthen1': [
      [0, clink(1300, 0.8), 1],
      [0, drum(100), 0.8],
      [0.12, note(12), 0.6],
      [0.2, note(14), 0.6],
      [0.28, note(16), 0.6],
    ],
    '18-Rebuild': [
      [0, wood(420), 1],
      [0.15, wood(420), 0.8],
      [0.3, wood(520), 1],
      [0.34, note(9), 0.6],
    ],
    '19-Transfer': [
      [0, note(7), 0.6],
      [0.07, note(8), 0.6],
      [0.14, note(10), 0.7],
      [0.21, note(12), 0.8],
      [0.28, note(15), 0.8],
    ],
    '20-Reincarnation': [
      [0, gong(pitch(5), 1.6), 0.6],
      [0.1, flute(pitch(10), 0.4), 0.3],
      [0.4, flute(pitch(12), 0.8), 0.35],
    ],
    '23-With': [
      [0, drum(85), 0.7],
      [0.02, note(5), 0.7],
      [0.08, note(8), 0.7],
      [0.14, note(10), 0.9],
    ],
    '33-Attack1': [
      [0, clink(1500), 0.8],
      [0, drum(95, 0.4), 1],
      [0.03, swish(0.2, 0.5), 0.8],
    ],
    '34-Develop': [
      [0, wood(380), 0.8],
      [0.14, wood(380), 0.8],
      [0.28, note(10), 0.8],
      [0.36, note(13), 0.8],
    ],
    '35-Settle': [
      [0, drum(65, 0.8), 1],
      [0.02, note(5), 0.7],
      [0.04, note(8), 0.6],
      [0.06, note(10), 0.6],
    ],
    '40-Fight': [
      [0, drum(75), 1],
      [0, clink(1500), 0.7],
      [0.05, swish(0.16, 0.5), 0.8],
      [0.14, clink(1700), 0.8],
      [0.3, clink(2000), 0.6],
      [0.3, drum(90, 0.3), 0.7],
    ],
    '43-Shine': [
      [0, clink(2100, 0.6), 0.3],
      [0, note(10), 0.7],
      [0.09, note(12), 0.7],
      [0.18, note(15, 1.2), 0.9],
    ],
    '48-Skill_drum': [
      [0, drum(92, 0.3), 0.7],
      [0.1, drum(92, 0.3), 0.8],
      [0.2, drum(68, 0.8), 1],
      [0.2, wood(330), 0.3],
    ],
  },

  /** Rare sounds for the greatest moments. */
  great: {
    '27-Rush_tower': [
      [0, drum(90), 0.7],
      [0.2, drum(90), 0.8],
      [0.36, drum(90), 0.9],
      [0.48, drum(90), 1],
      [0.6, drum(66, 0.9), 1],
      [0.6, gong(pitch(5), 1.6), 0.7],
    ],
    '41-Bomb': [[0, boom(), 1]],
    '44-Triumph': [
      [0, drum(70), 0.7],
      [0.12, drum(70), 0.8],
      [0.24, drum(62, 0.9), 1],
      [0.26, gong(pitch(3), 2.4), 0.7],
      [0.28, horn(pitch(5), 1.2), 0.16],
      [0.28, horn(pitch(8), 1.2), 0.14],
      [0.3, note(5, 1.4), 0.6],
      [0.4, note(10, 1.4), 0.7],
      [0.5, note(12, 1.4), 0.7],
      [0.62, note(15, 1.8), 0.9],
      [0.62, flute(pitch(15), 1.1), 0.3],
      [0.62, clink(2100, 0.8), 0.25],
    ],
    '49-Victory': [
      [0, drum(80, 0.4), 0.8],
      [0, horn(pitch(5), 0.24), 0.8],
      [0.2, horn(pitch(5), 0.2), 0.8],
      [0.38, horn(pitch(7), 0.3), 0.9],
      [0.64, horn(pitch(10), 1.5), 1],
      [0.64, horn(pitch(8), 1.5), 0.6],
      [0.64, drum(64, 0.9), 1.6],
      [0.64, gong(pitch(5), 1.5), 0.6],
    ],
    '50-Defeat': [
      [0, gong(98, 2.4), 1],
      [0, drum(62, 0.9), 0.8],
      [0.75, gong(82, 2.1), 0.8],
      [0.75, drum(60, 0.8), 0.5],
    ],
  },
};
