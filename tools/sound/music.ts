import { drum, flute, gong, horn, pluck, wood } from './instruments';
import { GRAVE, pitch } from './scales';
import { Track } from './Track';

/**
 * Piece of music that loops. Voices are written beat by beat, eight signs a bar: a letter is a step
 * of the scale ("a" is the lowest), a capital letter adds the lower octave, "." holds the last
 * note, and "-" is a rest.
 */
interface Piece {
  /** Seconds for one sign. */
  beat: number;
  scale?: readonly number[];
  zither: string;
  bass: string;
  flute?: string;
  horn?: string;
  /** Drums: "x" for a beat, "o" for a soft one, "k" for wood, "g" for the gong. */
  drums: string;
}

const pieces: Record<string, Piece> = {
  // Main city: a calm morning with zither and flute in turn, then together
  zhucheng: {
    beat: 0.36,
    zither: `
      M.mno.po|n..ml...|l.mnm.lk|j..kk...|M.mno.qp|o..no...|n.pon.ml|K...k...
      f.h.k.h.|g.i.l...|e.h.j.h.|d.f.i...|f.h.k.h.|g.i.l.n.|e.h.j.l.|d.f.i.n.
      M.mno.po|n...n.m.|l.mnm.lk|j...k...|r.qpo.qp|o...o.n.|n.pon.ml|K.......`,
    bass: `
      a...f...|d...i...|b...g...|a...f...|a...f...|e...h...|d...i...|a...f...
      a.......|d.......|e.......|d.......|a.......|d.......|e.......|d.......
      a...f...|d...i...|b...g...|a...f...|a...f...|e...h...|d...i...|a...f...`,
    flute: `
      ........|........|........|........|........|........|........|........
      p...q.r.|r..qp.-.|o.pqp.on|n.....-.|r.s.r.qp|q..po.-.|n.opo.nm|l.....-.
      ........|....r.q.|........|....p.-.|........|....s.r.|........|p.....-.`,
    drums: `
      o.......|........|o.......|........|o.......|........|o.......|o...o...
      ........|........|........|........|........|........|........|....o.o.
      o.......|....o...|o.......|....o...|o.......|....o...|o...o...|o.......`,
  },
  // Campaign: a walking bass, and a call from the hills
  fuben: {
    beat: 0.23,
    scale: GRAVE,
    zither: `
      K.kmn.mk|m..nm...|K.kmn.pn|o..nn...|P.onm.no|n..mk...|m.lkj.kl|K...k...
      f.h.k.h.|f.h.k.m.|e.g.j.g.|d.g.i.n.|f.h.k.h.|g.i.l.i.|e.g.j.l.|d.g.i.l.
      K.kmn.mk|m..nm...|K.kmn.pn|o..nn...|P.qpo.no|n..mk...|m.lkj.kl|K.......`,
    bass: `
      a..aa.f.|a..aa.f.|a..aa.f.|d..dd.i.|e..ee.j.|a..aa.f.|b..bd.d.|a..aa.f.
      a..aa.f.|a..aa.f.|e..ee.j.|d..dd.i.|a..aa.f.|b..bb.g.|e..ee.j.|d..dd.i.
      a..aa.f.|a..aa.f.|a..aa.f.|d..dd.i.|e..ee.j.|a..aa.f.|b..bd.d.|a..aa.f.`,
    flute: `
      ........|........|........|........|........|........|........|........
      p...r.q.|p.....-.|o...q.p.|n.....-.|p...r.s.|r..qq.-.|o..no.p.|n.....-.
      ........|........|........|........|........|........|........|........`,
    drums: `
      x..ko.k.|x..ko.k.|x..ko.k.|x..ko.kk|x..ko.k.|x..ko.k.|x..ko.k.|x..kx.xx
      o...k...|o...k...|o...k...|o...k.k.|o...k...|o...k...|o...k...|o..kx.xx
      x..ko.k.|x..ko.k.|x..ko.k.|x..ko.kk|x..ko.k.|x..ko.k.|x..ko.k.|x.......`,
  },
  // World map: wide and open, first the flute, then the zither over horns
  tianxia: {
    beat: 0.34,
    zither: `
      e.h.j.l.|d.f.i.k.|b.g.i.l.|e.h.j.m.|a.f.h.k.|d.f.i.l.|b.g.i.l.|e.h.j.k.
      O.opq.po|n..mn...|M.mno.nm|l..kl...|K.klm.no|p..oq...|r.qpo.pn|O.......`,
    bass: `
      e.......|d.......|b.......|e.......|a.......|d.......|b.......|e.......
      e...e...|d...d...|b...b...|g...g...|a...a...|e...e...|d...d...|e...e...`,
    flute: `
      o...p.q.|r..qp.-.|q.p.o.n.|o.....-.|m...n.o.|p..on.-.|m.l.k.l.|j.....-.
      ........|........|........|........|........|........|........|....m.n.`,
    horn: `
      ........|........|........|........|........|........|........|........
      e.......|......-.|g.......|......-.|f.......|......-.|d.......|e.....-.`,
    drums: `
      o.......|........|o.......|....o...|o.......|........|o.......|o..oo.o.
      x.......|o...o...|x.......|o...o...|x.......|o...o...|x...o...|x.......`,
  },
  // Tower of trials: tense and quiet
  shilianta: {
    beat: 0.3,
    scale: GRAVE,
    zither: `
      K.......|m..n....|k.......|h..i....|P.......|n..m....|k..h....|f.......
      K...l...|m.......|l...k...|i.......|j...k...|n.......|m..l..k.|i.......`,
    bass: `
      a...a...|a...a...|d...d...|d...d...|c...c...|c...c...|b...b...|a...a...
      a...a...|a...a...|b...b...|b...b...|e...e...|e...e...|d...d...|d...d...`,
    flute: `
      ........|....r.-.|........|........|........|....p.-.|........|........
      ........|..r.q...|p...-...|........|........|..s.r...|p...-...|........`,
    drums: `
      g.......|o..o....|o.......|o..o....|g.......|o..o....|o.......|o..o.o..
      g.......|o..o....|o.......|o..o....|g.......|o..o....|o..o....|x..x.x..`,
  },
  // Battle: mostly drums with horns
  zhandou: {
    beat: 0.165,
    scale: GRAVE,
    zither: `
      f.f.k.f.|f.f.m.k.|f.f.k.f.|n.m.k.h.|f.f.k.f.|f.f.m.k.|P.p.n.m.|k.h.f...
      K.m.n.m.|k.m.p.n.|J.l.m.l.|j.l.o.m.|K.m.n.m.|k.m.p.q.|P.n.m.k.|h.i.k...`,
    bass: `
      a.a.a.a.|a.a.a.a.|d.d.d.d.|d.d.c.c.|a.a.a.a.|a.a.a.a.|b.b.b.b.|c.c.d.d.
      a.a.a.a.|a.a.a.a.|e.e.e.e.|e.e.e.e.|a.a.a.a.|a.a.a.a.|b.b.b.b.|d.d.d.d.`,
    horn: `
      ........|........|........|........|........|........|........|........
      f.......|i.....-.|h.......|g.....-.|f.......|i...k...|i.......|......-.`,
    drums: `
      x.oox.o.|x.oox.k.|x.oox.o.|x.x.xoxo|x.oox.o.|x.oox.k.|x.oox.o.|xxx.xxx.
      x..ox.o.|x..ox.k.|x..ox.o.|x.x.xoxo|x..ox.o.|x..ox.k.|x.oox.o.|xxx.xoxo`,
  },
};

const BEATS: Record<string, () => { sound: Float32Array; volume: number }> = {
  x: () => ({ sound: drum(72), volume: 0.6 }),
  o: () => ({ sound: drum(62, 0.8), volume: 0.35 }),
  k: () => ({ sound: wood(700), volume: 0.1 }),
  g: () => ({ sound: gong(98, 4), volume: 0.3 }),
};

/** Volume and sound of each voice, and the longest duration of its notes in signs. */
const VOICES = {
  zither: { volume: 0.5, held: Infinity, play: (hertz: number) => pluck(hertz, 2.6) },
  bass: { volume: 0.45, held: Infinity, play: (hertz: number) => pluck(hertz, 2) },
  flute: { volume: 0.11, held: 8, play: flute },
  horn: { volume: 0.035, held: 8, play: horn },
} as const;

const BAR = 8;
/** Bars in a phrase. */
const PHRASE = 4;

function play(piece: Piece): Track {
  const { beat, scale } = piece;
  const track = new Track(signsOf(piece.zither).length * beat, true);
  for (const name of ['zither', 'bass', 'flute', 'horn'] as const) {
    const { volume, held, play } = VOICES[name];
    for (const { step, at, length, isDouble } of notes(piece[name] ?? '')) {
      const seconds = Math.min(length, held) * beat;
      const strength = volume * stress(at);
      track.add(play(pitch(step, scale), seconds), at * beat, strength);
      if (isDouble) {
        track.add(play(pitch(step - 5, scale), seconds), (at + 0.1) * beat, strength * 0.7);
      }
    }
  }
  for (const [at, sign] of signsOf(piece.drums).entries()) {
    const { sound, volume } = BEATS[sign]?.() ?? {};
    if (sound) {
      track.add(sound, at * beat, volume * stress(at));
    }
  }
  return track.echo(0.11, 0.3);
}

/**
 * Volume at a beat: the first and the middle note of a bar are stressed, and a phrase gets louder
 * and quieter again.
 */
function stress(at: number): number {
  const [inBar, inPhrase] = [at % BAR, (at / BAR) % PHRASE];
  const lean = inBar === 0 ? 1 : inBar === BAR / 2 ? 0.88 : inBar % 2 ? 0.68 : 0.78;
  return lean * (0.85 + 0.2 * Math.sin((Math.PI * inPhrase) / PHRASE));
}

function signsOf(voice: string): string[] {
  return [...voice.replace(/[\s|]/g, '')];
}

function notes(voice: string) {
  const signs = signsOf(voice).join('');
  return [...signs.matchAll(/([a-z])\.*/gi)].map(({ 0: held, 1: letter = '', index }) => ({
    step: letter.toLowerCase().charCodeAt(0) - 'a'.charCodeAt(0),
    at: index,
    length: held.length,
    isDouble: letter < 'a',
  }));
}

export function playMusic(): Record<string, Track> {
  return Object.fromEntries(Object.entries(pieces).map(([name, piece]) => [name, play(piece)]));
}
