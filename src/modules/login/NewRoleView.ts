/*
 * Leads a new player through an opening and a map of the countries to a choice, and then lays the
 * next view over this one. The steps are chained by callbacks: the end of each animation or tween
 * starts the next, from the opening through the map and the countries to the guide's speech.
 * `_selectedCountry` links the later half, as `onCountry` sets it and the panel, the speeches and
 * the next view read it. The player can come back and choose again, so the panel is reset to its
 * starting state before its tweens run.
 */
import { VexaPath } from '@/config/VexaPath';
import { coverWindow } from '@/core/common/coverWindow';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { ResManager } from '@/core/manager/ResManager';
import {
  Animator,
  ease,
  instantiate,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  TextAsset,
  tween,
} from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { CountryShowView } from './CountryShowView';
import { COUNTRIES } from './countries';
import { leaveToStart } from './loginScreens';

/** The countries on the map, by their numbers. */
const COUNTRY_NODES = ['', 'shu', 'wei', 'wu'];
const MAP_WIDTH = 1100;

/**
 * The lord slides along x, from -1200 to -400.
 */
const LORD_X = -400;
const LORD_START = -1200;
const GENERALS_X = 200;
/**
 * This is a y, unlike its neighbours: the list of generals drops from 600 to 0 while its x stays
 * at `GENERALS_X`.
 */
const GENERALS_START = 600;
/**
 * An x again, to which the list moves when the player confirms the country.
 */
const GENERALS_END = 1000;

/** Height of the lord's mouth. */
const LORD_MOUTH = -85;
/** Distance from a speech bubble's tail to its middle. */
const TAIL = 195;

/** Tells a new player of the three countries until he chooses one; then the role is made. */
export class NewRoleView extends View {
  /** The generals who speak for each country. */
  static readonly GENERAL_IDS: readonly (readonly number[])[] = COUNTRY_NODES.map(
    (_, country) => COUNTRIES[country]?.generals ?? [],
  );

  /** Makes the role. */
  _countryView = prefabRef();

  private _firstView = ref(Animator, 'first_view');
  private _village = ref(Node, 'first_view/village');
  private _nextView = ref(Node, 'next_view');
  private _mapNode = ref(Node, 'next_view/map_node');
  private _mapBgNode = ref(Node, 'next_view/map_node/map_bg');
  private _titleNode = ref(Node, 'next_view/map_node/map_bg/title');
  private _npcNode = ref(Node, 'next_view/npc_node');
  private _npcSayNode = ref(Node, 'next_view/npc_say_node');
  private _yunNode = ref(Node, 'next_view/yun_node');
  private _choiceNode = ref(Node, 'next_view/rand_cuntory');
  private _rcNode = ref(Node, 'round_country');
  private _randomNode = ref(Node, 'round_country/rand_cuntory_mc');
  private _panel = ref(Node, 'round_country/country_select');
  private _glow = ref(Node, 'round_country/country_select/glow');
  private _zhugong = ref(Sprite, 'round_country/country_select/zhugong');
  private _bubble = ref(Node, 'round_country/country_select/say_bg');
  private _speech = ref(Node, 'round_country/country_select/say_bg/say');
  private _generalList = ref(Node, 'round_country/country_select/general_list');
  private _countryName = ref(Label, 'round_country/country_select/country_name');
  private _countryLine = ref(Label, 'round_country/country_select/country_line');

  /** Selected country, one of `COUNTRIES`; 0 for a random one. */
  private _selectedCountry = 0;
  /** The country that lights up next. */
  private _playId = 0;

  override start(): void {
    writeText(this._npcSayNode, 'say', getText('createAccount.name9'));
    this._makeWordFilter();
    coverWindow(this._village);
    // The listener is set before the animation plays, so its end can't be missed. It fires once,
    // since the way to the map must be taken a single time.
    this._firstView.node.once('animation-stopped', this._fristViewOnStop, this);
    this._firstView.play();
  }

  /** The name will be checked before the game's tables are there. */
  private _makeWordFilter(): void {
    const path = `${VexaPath.STATIC_DATA}words`;
    // If the words can't be loaded, the map of `StaticData` stays as it was. Otherwise the asset
    // is released only after its text has been turned into that map.
    ResManager.instance.loadAsset(path, TextAsset, null, (_error, words) => {
      if (words) {
        const { instance: data } = StaticData;
        data.sensitiveMap = data.makeSensitiveMap(words.text.split('\n'));
        ResManager.instance.releaseAsset(words, TextAsset);
      }
    });
  }

  // The opening, and the map with the three countries

  onSkip(): void {
    // Nothing else is called here: the move to the map hangs on the 'animation-stopped' listener
    // set in `start`.
    this._firstView.stop();
  }

  private _fristViewOnStop(): void {
    const { _mapNode: map } = this;
    const { node: opening } = this._firstView;
    // The map is shrunk while the opening still fades, so that it can grow to full size once
    // `_nextView` is shown.
    map.scaleX = 0.24;
    map.scaleY = 0.1;
    tween(opening)
      .to(0.6, { opacity: 0 })
      .call(() => {
        opening.active = false;
        this._nextView.active = true;
        tween(map)
          .to(0.15, { scaleX: 1, scaleY: 1, x: 0, y: 0 })
          .call(() => this._unrollMap())
          .start();
      })
      .start();
  }

  private _unrollMap(): void {
    this._npcNode.active = true;
    this._yunNode.active = true;
    // Only the width of the background grows. The title and the first country wait until the map
    // is fully open.
    tween(this._mapBgNode)
      .to(0.8, { width: MAP_WIDTH })
      .call(() => {
        this._titleNode.active = true;
        this._showCountryState(1);
      })
      .start();
  }

  /** Lets the countries light up one after another; the guide speaks after the last one. */
  private _showCountryState(country: number): void {
    // `_playId` still holds the value from the step before. Country 1 sets it to 2, country 2 to 3
    // and country 3 to 4; the call with 4 then finds 4 >= 4 and lets the guide speak, so
    // `COUNTRY_NODES[4]` is never looked up.
    if (this._playId >= COUNTRY_NODES.length) {
      this._showNpcSay();
      return;
    }
    this._playId = country + 1;
    const node = this._mapBgNode.find(COUNTRY_NODES[country]);
    node?.once('animation-stopped', () => this._showCountryState(this._playId));
    node?.getComponent(Animator)?.play();
  }

  /** Once the player can read what he is asked, he may answer on the map. */
  private _showNpcSay(): void {
    const { _npcSayNode: speech } = this;
    const say = speech.find('say') ?? speech;
    speech.active = true;
    speech.opacity = 0;
    say.opacity = 0;
    // The bubble fades in first and its text after it. The touch listener is taken off here and
    // put on when both can be seen, so an early touch can't close the speech.
    speech.off('touch-end', this.textTouch, this);
    const reveal = () =>
      tween(say)
        .to(0.5, { opacity: 255 })
        .call(() => {
          speech.on('touch-end', this.textTouch, this);
          this._choiceNode.active = true;
        })
        .start();
    tween(speech).to(0.3, { opacity: 255 }).call(reveal).start();
  }

  textTouch(): void {
    const { _npcSayNode: speech } = this;
    // The listener goes before the fade begins, so a second touch doesn't start another one.
    speech.off('touch-end', this.textTouch, this);
    tween(speech)
      .to(0.3, { opacity: 0 })
      .call(() => {
        speech.active = false;
      })
      .start();
  }

  // The choice

  onCountry(_event: PointerInput, country: string): void {
    // The number arrives as text from the button. Zero or less means a random country, which has
    // no panel of its own.
    this._selectedCountry = Number(country);
    this._showCountryInfo();
  }

  onLeave(): void {
    leaveToStart();
  }

  private _showCountryInfo(): void {
    const isRandom = this._selectedCountry <= 0;
    this._npcNode.active = false;
    this._npcSayNode.active = false;
    this._choiceNode.active = false;
    this._rcNode.active = true;
    this._randomNode.active = isRandom;
    this._panel.active = !isRandom;
    if (isRandom) {
      // The random picture stays for half a second before the next view replaces it.
      tween(this._randomNode)
        .delay(0.5)
        .call(() => this._showCountryView())
        .start();
      return;
    }
    // The order matters: the first call puts the lord and the list at their starting places, and
    // the second moves them from there.
    this._initSelectCountryNodePositon();
    this._playCountryEff();
  }

  /** The next step lies over this one, and gives way to the choice when the player goes back. */
  private _showCountryView(): void {
    const node = instantiate(this._countryView);
    const view = node.getComponent(CountryShowView);
    if (view) {
      // The country and the way back are handed over before the node is added, so the view has
      // them by the time it joins the tree.
      view.countryId = this._selectedCountry;
      view.onBack = () => this.onCloseCountry();
    }
    this._rcNode.active = false;
    this.node.addChild(node);
  }

  // The panel of a country, with its lord and his generals

  onCloseCountry(): void {
    // Brings back the map's guide and choice. It also serves as the next view's `onBack`, where
    // the panel is already hidden.
    this._rcNode.active = false;
    this._npcNode.active = true;
    this._choiceNode.active = true;
  }

  /** Shows the introduction of a general. */
  onHead(_event: PointerInput, place: string): void {
    this._selectHead(Number(place));
    this.showSayInfo(Number(place));
  }

  _touch_selectNode(): void {
    // The bubble goes first, as its speaker is about to leave. The next view opens only when the
    // list has slid from x 200 to 1000.
    this._hideBubble();
    tween(this._generalList)
      .to(0.4, { x: GENERALS_END })
      .call(() => {
        this._generalList.opacity = 0;
        this._showCountryView();
      })
      .start();
  }

  private _initSelectCountryNodePositon(): void {
    const country = this._selectedCountry;
    const { colour, frame, generals } = COUNTRIES[country];
    this._glow.color = colour;
    this._hideBubble();
    this._countryName.text = getText(`new.role.country${country}`);
    this._countryLine.text = getText(`new.role.line${country}`);

    const { _generalList: list } = this;
    // A slide left over from an earlier choice would otherwise go on moving the list after it has
    // been put back.
    stopTweens(list);
    list.setPosition(GENERALS_X, GENERALS_START);
    list.opacity = 0;
    for (const [place, head] of list.children.entries()) {
      const general = StaticData.instance.preLoaded.getGeneralById(generals[place]);
      // A place without a general hides its head, so a country may have fewer generals than the
      // list has heads.
      head.active = general !== null;
      showPicture(head, frame);
      if (general) {
        showPicture(head.find('head_icon'), picturePath(general.icon));
        writeText(head, 'name_txt', general.name);
      }
    }
    // No place is -1, so this clears the mark on every head.
    this._selectHead(-1);
    this.setZhuGong();
  }

  private setZhuGong(): void {
    const { node } = this._zhugong;
    const { lord, isMirrored } = COUNTRIES[this._selectedCountry];
    stopTweens(node);
    node.x = LORD_START;
    // A mirrored lord is flipped by a negative scale, set anew for each country because the same
    // sprite serves them all.
    node.scaleX = isMirrored ? -1 : 1;
    showAsyncImage(this._zhugong, lord);
  }

  private _playCountryEff(): void {
    // The lord speaks only on arrival, after 0.5 seconds; the generals drop in beside him within
    // 0.3.
    tween(this._zhugong.node)
      .to(0.5, { x: LORD_X })
      .call(() => this._say(`new.role.talk${this._selectedCountry}`, LORD_MOUTH))
      .start();
    tween(this._generalList).to(0.3, { y: 0, opacity: 255 }, ease.sineOut).start();
  }

  private showSayInfo(place: number): void {
    const { x } = this._generalList.children[place];
    // The head's x counts from the list, so the list's own x is added. Place 2 of country 1 reads
    // the text `new.role.12`.
    this._say(`new.role.${this._selectedCountry}${place}`, GENERALS_X + x);
  }

  /** Shows a speech, with the bubble's tail over the speaker: those on the right have it on the right. */
  private _say(key: string, speakerX: number): void {
    // The lord at -85 is not beyond 200, so the side is 1 and the bubble's middle lies at -85 +
    // 195 = 110. A general at 300 gives -1, a middle at 105 and a flipped bubble. The speech is
    // flipped along with it, and the two flips cancel out so that the text stays readable.
    const side = speakerX > GENERALS_X ? -1 : 1;
    this._bubble.x = speakerX + side * TAIL;
    this._bubble.scaleX = side;
    this._speech.scaleX = side;
    writeText(this._bubble, 'say', getText(key));
    stopTweens(this._bubble);
    this._bubble.opacity = 0;
    tween(this._bubble)
      .to(0.4, { opacity: 255 })
      .call(() => this._bubble.on('touch-end', this._hideBubble, this))
      .start();
  }

  private _hideBubble(): void {
    // Stopping the tween first keeps a bubble that is still fading in from reappearing and from
    // adding its touch listener after this call.
    stopTweens(this._bubble);
    this._bubble.off('touch-end', this._hideBubble, this);
    this._bubble.opacity = 0;
  }

  private _selectHead(chosen: number): void {
    for (const [place, head] of this._generalList.children.entries()) {
      const mark = head.find('selected');
      if (mark) {
        mark.active = place === chosen;
      }
    }
  }
}

/**
 * Accepts the null of a failed `find` and nodes without a sprite, and leaves those as they are.
 */
function showPicture(node: Node | null, path: string): void {
  const sprite = node?.getComponent(Sprite);
  if (sprite) {
    showAsyncImage(sprite, path);
  }
}
