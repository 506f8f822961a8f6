import { drum, flute, gong, pluck, wood } from './instruments';
import { GRAVE, pitch } from './scales';
import { Track } from './Track';

/**
 * A piece that goes round. Voices are written beat by beat, with "|" between bars: a letter is a step of the
 * scale ("a" the lowest), "." lets the last one sound on.
 */
interface Piece {
  /** Seconds of one sign. */
  beat: number;
  scale?: readonly number[];
  zither: string;
  bass: string;
  flute?: string;
  /** "x" a beat, "o" a soft one, "k" wood, "g" the gong. */
  drums: string;
}

const pieces: Record<string, Piece> = {
  // The main city: a calm morning.
  zhucheng: {
    beat: 0.38,
    zither: 'k.m.nm.k|h.k.m...|k.m.n.p.|n.m.k...|p.n.m.k.|m.k.h...|f.h.k.m.|k.......',
    bass: 'a...f...|a...e...|d...f...|c...h...|d...f...|b...g...|a...e...|a...f...',
    flute: '........|........|p...r...|p.......|........|........|m...k.h.|k.......',
    drums: 'o.......|o.......|o.......|o...o...|o.......|o.......|o.......|o...o...',
  },
  // A campaign on the road.
  fuben: {
    beat: 0.24,
    scale: GRAVE,
    zither: 'f.fhk.k.|m.k.h...|f.fhk.m.|n.m.k...|p.n.m.k.|h.k.m...|k.h.f.h.|f.......',
    bass: 'a..aa.f.|a..aa.f.|a..aa.f.|d..dd.i.|d..dd.i.|c..cc.h.|b..bb.g.|a..aa.f.',
    drums: 'x..ko.k.|x..ko.k.|x..ko.k.|x..ko.kk|x..ko.k.|x..ko.k.|x..ko.k.|x..kx.xx',
  },
  // The tower of trials: held breath.
  shilianta: {
    beat: 0.3,
    scale: GRAVE,
    zither: 'k.......|m..n....|k.......|h..i....|p.......|n..m....|k..h....|f.......',
    bass: 'a...a...|a...a...|d...d...|d...d...|c...c...|c...c...|b...b...|a...a...',
    flute: '........|....r...|........|........|........|....p...|........|........',
    drums: 'g.......|o..o....|o.......|o..o....|g.......|o..o....|o.......|o..o.o..',
  },
  // Battle: mostly drums.
  zhandou: {
    beat: 0.17,
    scale: GRAVE,
    zither: 'f.f.k.f.|f.f.m.k.|f.f.k.f.|n.m.k.h.|f.f.k.f.|f.f.m.k.|p.p.n.m.|k.h.f...',
    bass: 'a.a.a.a.|a.a.a.a.|d.d.d.d.|d.d.c.c.|a.a.a.a.|a.a.a.a.|b.b.b.b.|c.c.d.d.',
    drums: 'x.oox.o.|x.oox.k.|x.oox.o.|x.x.xoxo|x.oox.o.|x.oox.k.|x.oox.o.|xxx.xxx.',
  },
};

const BEATS: Record<string, () => { sound: Float32Array; volume: number }> = {
  x: () => ({ sound: drum(72), volume: 0.8 }),
  o: () => ({ sound: drum(58, 0.8), volume: 0.45 }),
  k: () => ({ sound: wood(700), volume: 0.12 }),
  g: () => ({ sound: gong(98, 4), volume: 0.3 }),
};

const STRINGS = { zither: { volume: 0.5, seconds: 2.6 }, bass: { volume: 0.5, seconds: 2 } };

function play(piece: Piece): Track {
  const { beat, scale } = piece;
  const length = piece.zither.replaceAll('|', '').length;
  const track = new Track(length * beat, true);
  for (const voice of ['zither', 'bass'] as const) {
    const { volume, seconds } = STRINGS[voice];
    for (const { step, at } of notes(piece[voice])) {
      track.add(pluck(pitch(step, scale), seconds), at * beat, volume);
    }
  }
  for (const { step, at, length } of notes(piece.flute ?? '')) {
    track.add(flute(pitch(step, scale), Math.min(length, 8) * beat), at * beat, 0.09);
  }
  for (const [at, sign] of [...piece.drums.replaceAll('|', '')].entries()) {
    const { sound, volume } = BEATS[sign]?.() ?? {};
    if (sound) {
      track.add(sound, at * beat, volume);
    }
  }
  return track.echo(0.11, 0.3);
}

function notes(voice: string): { step: number; at: number; length: number }[] {
  const signs = voice.replaceAll('|', '');
  return [...signs.matchAll(/([a-z])\.*/g)].map(({ 0: held, 1: letter, index }) => ({
    step: letter.charCodeAt(0) - 'a'.charCodeAt(0),
    at: index,
    length: held.length,
  }));
}

export function playMusic(): Record<string, Track> {
  return Object.fromEntries(Object.entries(pieces).map(([name, piece]) => [name, play(piece)]));
}
