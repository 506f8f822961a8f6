import { AudioMgr } from '@/core/manager/AudioMgr';
import { Component, Node, Picture, ref, refs, stopTweens, tween } from '@/engine';
import type { TextContent } from '@/static_data/BaseStaticDataJson';
import { anyOf } from '@/utils/anyOf';
import { getText } from '@/utils/getText';
import { JarBomb } from './JarBomb';
import { JarBurst } from './JarBurst';
import { JarCloths } from './JarCloths';
import { JarMallet } from './JarMallet';
import { JarPrizes } from './JarPrizes';
import { JarShelves } from './JarShelves';
import { JarTalk } from './JarTalk';
import { LEVELS, tierOf } from './levels';

/** Seconds of a prize's flight, out of one jar and out of all at once; these follow each other so closely. */
const FLIGHT = 0.3;
const BOMB_FLIGHT = 0.5;
const BOMB_STEP = 0.06;
/** Seconds from one remark on the shelves to the next. */
const CHAT = 6;
/** The lines for a bomb, and for new jars. */
const LINES = 4;
const SHAKE = { by: 4, seconds: 0.03 } as const;

/** Animations of the stall: talking jars, a mallet and a bomb, and flying prizes. */
export class JarStall extends Component {
  /** Backgrounds by level, behind the jars and behind the prizes. */
  _spfZgBg: readonly string[] = [];
  _lvlBoxBg: readonly string[] = [];
  _hammers = refs(JarMallet);
  _bursts = refs(JarBurst);

  /** Hears each touch on a whole jar, and when the last prize of a board has arrived. */
  onTouch: ((index: number) => void) | null = null;
  onCleared: (() => void) | null = null;

  private _fair = ref(Node);
  private _curBg = ref(Picture, 'fair/bg');
  private _shelves = ref(JarShelves, 'fair/jars');
  private _refshBG = ref(JarCloths, 'fair/refshBG');
  private _prizes = ref(JarPrizes, 'board');
  private _boxBg = ref(Picture, 'board/box_list_bg');
  private _bomb = ref(JarBomb, 'bomb');
  private _talk = ref(JarTalk, 'talk');

  private _level = 0;
  private _flying = 0;
  /** The mallets that hang over jars. */
  private readonly _lifted = new Map<number, JarMallet>();

  override onLoad(): void {
    this._shelves.onTouch = (index) => this.onTouch?.(index);
    this.schedule(this._chat, CHAT);
  }

  /** Cloths hide the jars. */
  get isClosed(): boolean {
    return this._refshBG.isClosed;
  }

  /** The player cannot know yet what he has won. */
  get isTense(): boolean {
    return this._bomb.isBusy || this._hammers.some(({ isBusy }) => isBusy);
  }

  dress(level: number): void {
    this._level = level;
    this._curBg.path = this._spfZgBg[level];
    this._boxBg.path = this._lvlBoxBg[level];
    this._refshBG.show(LEVELS[level]);
  }

  /** Sets up the jars and their prizes; the masks name those that are broken and won. */
  build(jarInfo: number, rewardInfo: number): void {
    this._shelves.build(this._level, jarInfo);
    this._prizes.show(tierOf(this._level).Reward, rewardInfo);
    for (const index of this._lifted.keys()) {
      this._shelves.jars[index].threaten();
    }
  }

  close(onClosed: () => void): void {
    for (const mallet of this._lifted.values()) {
      mallet.withdraw();
    }
    this._lifted.clear();
    if (this._bomb.isBusy) {
      this._bomb.fail();
    }
    this._talk.hush();
    this._refshBG.pullUp(() => {
      this._shelves.clear();
      onClosed();
    });
  }

  open(): void {
    this._refshBG.drop();
    this._sayOne('fresh');
  }

  // The mallet

  /** Raises the mallet over a jar. */
  lift(index: number): void {
    const [mallet] = this._hammers;
    // The one that has been lifted longest ago comes next.
    this._hammers.push(...this._hammers.splice(0, 1));
    for (const [other, busy] of this._lifted) {
      if (busy === mallet) {
        this._lifted.delete(other);
      }
    }
    this._lifted.set(index, mallet);
    this._talk.hush();
    this._shelves.jars[index].threaten();
    mallet.lift(index);
  }

  /** Strikes a jar, if the mallet is there, and shows the prize. */
  strike(index: number, prize: number, onBroken: () => void): void {
    const mallet = this._lifted.get(index);
    this._lifted.delete(index);
    this._flying++;
    const hit = () => {
      this._break(index);
      this._win(index, prize, FLIGHT);
      onBroken();
    };
    if (mallet) {
      mallet.strike(() => this._shelves.jars[index]?.wince(), hit);
    } else {
      hit();
    }
  }

  /** The jar has got away, and is glad of it. */
  spare(index: number): void {
    this._lifted.get(index)?.withdraw();
    this._lifted.delete(index);
    this._shelves.jars[index]?.mock();
  }

  // The bomb

  rollIn(): void {
    this._shelves.fear();
    this._bomb.rollIn();
    this._sayOne('bomb');
  }

  /** Breaks all jars at once, and shows their prizes one after another. */
  goOff(prizes: readonly number[], onBroken: () => void): void {
    this._bomb.goOff(() => {
      const { whole } = this._shelves;
      this._talk.hush();
      this._flying += prizes.length;
      for (const index of whole) {
        this._shelves.burst(index);
      }
      for (const [place, prize] of prizes.entries()) {
        const fly = () => this._win(whole[place], prize, BOMB_FLIGHT);
        this.scheduleOnce(fly, place * BOMB_STEP);
      }
      this._shake();
      onBroken();
    });
  }

  /** Ends the bomb without an explosion. */
  fizzle(): void {
    this._bomb.fail();
    for (const index of this._shelves.whole) {
      this._shelves.jars[index].mock();
    }
  }

  // Consequences

  private _break(index: number): void {
    if (this._shelves.jars[index]) {
      this._shelves.burst(index);
    }
    const [burst] = this._bursts;
    this._bursts.push(...this._bursts.splice(0, 1));
    burst.play(index, LEVELS[this._level]);
    this._shake();
    void AudioMgr.instance.playSfx('45-Blow');
    this._say(index, tierOf(this._level).Hit);
  }

  private _win(index: number, prize: number, seconds: number): void {
    this._prizes.win(prize, this._shelves.middleOf(index), seconds, () => {
      this._flying--;
      if (this._flying === 0 && this._shelves.isCleared) {
        this.onCleared?.();
      }
    });
  }

  private _shake(): void {
    const { _fair: fair } = this;
    const { by, seconds } = SHAKE;
    stopTweens(fair);
    tween(fair)
      .to(seconds, { x: by })
      .to(seconds, { x: -by })
      .to(seconds, { x: by / 2 })
      .to(seconds, { x: 0 })
      .start();
  }

  // Speech

  private readonly _chat = (): void => {
    const index = anyOf(this._shelves.whole);
    if (index !== undefined && !this.isClosed) {
      this._talk.say(index, tierOf(this._level).Talk[index].content);
    }
  };

  private _say(index: number, lines: readonly TextContent[]): void {
    this._talk.say(index, anyOf(lines)?.content ?? '', true);
  }

  /** Lets a jar say one of the lines on a subject. */
  private _sayOne(series: 'bomb' | 'fresh'): void {
    const index = anyOf(this._shelves.whole);
    if (index !== undefined) {
      const line = 1 + Math.floor(Math.random() * LINES);
      this._talk.say(index, getText(`playjar.${series}${line}`), true);
    }
  }
}
