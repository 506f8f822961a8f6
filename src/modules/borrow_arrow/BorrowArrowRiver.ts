import { Speaker } from '@/core/common/Speaker';
import { UIItem } from '@/core/common/UIItem';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Animator, ease, Node, type Point, ref, refs, stopTweens, tween } from '@/engine';
import { banksOf, FOGS } from '@/rules/borrowArrow';
import { getText } from '@/utils/getText';
import { RAIN, RAIN_SECONDS } from './ArrowRain';
import { CampArchers } from './CampArchers';
import { FogBank } from './FogBank';
import { StrawBoat } from './StrawBoat';

/** The boat's harbour, and where it lies in a bank of fog, from that one's middle. */
const HOME: Point = { x: 192, y: -120 };
const BERTH = { x: 40, y: -92, scale: 0.92 } as const;
/** Place of the boat at the far end of the river. */
const OPEN_RIVER = { x: -90, y: -60, scale: 0.72 } as const;

/** Places of the two fogs: waiting, and closed. */
const FOG = [
  { from: { x: -920, y: 25 }, to: { x: -50, y: 125 } },
  { from: { x: -75, y: -500 }, to: { x: -345, y: 12 } },
] as const;
/** The way of the clouds that always drift over the river. */
const DRIFT = { from: { x: -1200, y: -350 }, to: { x: 125, y: 150 }, every: 10 } as const;
/** The camp speaks beside those aboard. */
const CAMP_SPEECH = { left: -230, right: 70 } as const;
/** Height of a forecast above its bank. */
const ABOVE = 58;

/** Lines of those who shoot, of those who see that they have been fooled, and of those aboard, who take turns. */
const LINES = { camp: 12, fooled: 6, home: 8 } as const;

/** Result of a trip. */
interface Catch {
  readonly arrows: number;
  /** The boat will tip over. */
  readonly isTooMuch: boolean;
  /** Called with the first arrow, with the seconds until the last hit. */
  onRain(seconds: number): void;
}

/** The river before the enemy's camp: the boat, the banks of fog, and what happens on a trip. */
export class BorrowArrowRiver extends UIItem {
  _clouds = refs(FogBank);
  _shipPath = refs(Node);
  _soldiers = refs(Animator);
  _arrows = refs(Animator);
  _bigClouds = refs(Node);
  _smallClouds = refs(Node);

  private _ship = ref(StrawBoat, 'ship');
  private _calArrowNums = ref(Node, 'cal_arrow_nums');
  private _drum = ref(Node, 'drum');
  private _campSpeech = ref(Speaker, 'camp_speech');
  private _deckSpeech = ref(Speaker, 'ship/speech');

  /** Index of the next line on board. */
  private _talk = 0;

  override onLoad(): void {
    super.onLoad();
    // Moving parts are drawn separately from the others.
    this.node.view.enableRenderGroup();
    this._drum.active = false;
    for (const [index, cloud] of this._bigClouds.entries()) {
      tween(cloud)
        .delay(DRIFT.every * index)
        .call(() => drift(cloud))
        .start();
    }
    for (const path of this._shipPath) {
      path.opacity = 0;
      tween(path).to(1.4, { opacity: 40 }).to(1.4, { opacity: 255 }).forever().start();
    }
  }

  /** Shows the boat in its harbour, with the forecast for the fog if the player has paid for it. */
  rest(level: number, calculate: number): void {
    this._ship.rest(level);
    for (const cloud of this._clouds) {
      cloud.boatLevel = level;
    }
    this._calArrowNums.active = calculate !== 0;
    const banks = banksOf(calculate);
    for (const [bank, fog] of banks.entries()) {
      const { x, y } = this._clouds[bank].node;
      this._calArrowNums.find(`num_${FOGS[fog]}`)?.setPosition(x, y + ABOVE);
    }
  }

  /** Shows a hint about the possible actions. */
  invite(): void {
    this._say(getText('borrow.arrow.invite'));
  }

  /** The fog gives away what it holds, one bank after another. */
  reveal(): void {
    for (const [index, num] of this._calArrowNums.children.entries()) {
      stopTweens(num);
      num.scale = 0;
      tween(num)
        .delay(0.15 * index)
        .call(() => void AudioMgr.instance.playSfx('42-Pop'))
        .to(0.3, { scale: 1 }, ease.backOut)
        .start();
    }
  }

  /** The boat goes into a bank of fog, the camp shoots at it, and it comes home with the arrows. */
  sail(bank: number, { arrows, isTooMuch, onRain }: Catch, onEnd: () => void): void {
    const cloud = this._clouds[bank];
    const { x, y } = cloud.node;
    this._calArrowNums.active = false;
    this._campSpeech.node.x = x > 0 ? CAMP_SPEECH.left : CAMP_SPEECH.right;
    this._setOut();
    cloud.part(true);
    this._shipTo({ x: x + BERTH.x, y: y + BERTH.y }, BERTH.scale, () => {
      void AudioMgr.instance.playSfx('48-Skill_drum');
      const onFirstArrow = () => {
        this._drum.active = true;
        this._ship.standFire(isTooMuch);
        this._campSpeech.say(anyLine('camp'), true);
        void AudioMgr.instance.playSfx('46-Volley');
        this.scheduleOnce(() => this._speakAboard(), RAIN.side);
        this.scheduleOnce(() => void AudioMgr.instance.playSfx('46-Volley'), RAIN.side + RAIN.turn);
        onRain(RAIN_SECONDS);
      };
      this._shootAnim(onFirstArrow, () => {
        this._drum.active = false;
        // Now the number is to be read.
        this._deckSpeech.node.active = false;
        cloud.showCatch(arrows);
        cloud.part(false);
        this._campSpeech.say(anyLine('fooled'), true);
        this._comeHome(onEnd);
      });
    });
  }

  /** Zhuge Liang is at the helm, and soon back with arrows. */
  sailAlone(onEnd: () => void): void {
    this._setOut();
    this._shipTo(OPEN_RIVER, OPEN_RIVER.scale, () => {
      void AudioMgr.instance.playSfx('46-Volley');
      this._speakAboard();
      this._comeHome(onEnd);
    });
  }

  /** The more the drum is beaten, the faster they shoot. */
  onDrum(): void {
    void AudioMgr.instance.playSfx('48-Skill_drum');
    this._ship.drum();
    stopTweens(this._drum);
    this._drum.scale = 0.86;
    tween(this._drum).to(0.16, { scale: 1 }, ease.backOut).start();
  }

  private _setOut(): void {
    void AudioMgr.instance.playSfx('39-Move');
    for (const [index, fog] of this._smallClouds.entries()) {
      stopTweens(fog);
      fog.opacity = 255;
      tween(fog).to(0.5, FOG[index].to, ease.sineOut).start();
    }
    this._showWays(false);
    this._speakAboard();
  }

  private _comeHome(onEnd: () => void): void {
    for (const [index, fog] of this._smallClouds.entries()) {
      stopTweens(fog);
      tween(fog)
        .to(2, { opacity: 0 })
        .to(0, { opacity: 255, ...FOG[index].from })
        .start();
    }
    for (const soldier of this._soldiers) {
      soldier.getComponent(CampArchers)?.goToBed();
    }
    this._ship.turnHome();
    this._shipTo(HOME, 1, () => {
      this._ship.moor(() => {
        this._showWays(true);
        onEnd();
      });
    });
  }

  private _shipTo(place: Point, scale: number, onEnd: () => void): void {
    this._ship.sailTo({ x: place.x, y: place.y }, scale, onEnd);
  }

  /** Plays the volleys. The trip continues as soon as all arrows of one have hit. */
  private _shootAnim(onFirstArrow: () => void, onEnd: () => void): void {
    const begin = once(onFirstArrow);
    const goOn = once(onEnd);
    for (const [index, soldier] of this._soldiers.entries()) {
      const arrow = this._arrows[index];
      soldier.node.once('animation-finished', () => {
        arrow.node.once('animation-finished', () => {
          arrow.node.active = false;
          goOn();
        });
        arrow.node.active = true;
        arrow.play();
        begin();
      });
      soldier.play();
    }
  }

  private _showWays(isShown: boolean): void {
    for (const cloud of this._clouds) {
      cloud.showMarker(isShown);
    }
    for (const path of this._shipPath) {
      path.active = isShown;
    }
  }

  private _speakAboard(): void {
    this._say(lineOf('home', this._talk));
    this._talk = (this._talk + 1) % LINES.home;
  }

  private _say(text: string): void {
    this._deckSpeech.node.active = true;
    this._deckSpeech.say(text, true);
  }
}

const lineOf = (series: keyof typeof LINES, index: number): string =>
  getText(`borrow.arrow.${series}${index + 1}`);

const anyLine = (series: keyof typeof LINES): string =>
  lineOf(series, Math.floor(Math.random() * LINES[series]));

function drift(cloud: Node): void {
  tween(cloud)
    .to(15, DRIFT.to)
    .to(3, { opacity: 0 })
    .to(0, { opacity: 255, ...DRIFT.from })
    .forever()
    .start();
}

/** Calls back only the first time. */
function once(callback: () => void): () => void {
  let isDone = false;
  return () => {
    if (!isDone) {
      isDone = true;
      callback();
    }
  };
}
