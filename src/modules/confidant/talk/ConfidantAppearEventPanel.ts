/*
 * Announces a wedding, a pregnancy or a birth and leads on to what follows. It either opens as a
 * view of its own, where init stores the occasion and onLoad shows it, or is part of another view,
 * whose owner calls initData for each occasion. The first tap completes the writing, the next one
 * starts the follow-up and fades the panel out. After that the panel is disposed of or merely
 * hidden, and onClosed is called.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import type { ChildData } from '@/cache/child/ChildData';
import { speaker, wordsOfBirth } from '@/cache/confidant/confidantWords';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { CONFIDANT_PANEL_KEY, CONFIDANT_TALK_EVENT } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, Picture, ref, tween } from '@/engine';
import { BirthRoom } from '@/modules/child/birth/BirthRoom';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { fileOf } from '../ladyPictures';
import { BrushWriting } from './BrushWriting';
import { HappyEvent } from './HappyEvent';

const { MARRY_PANEL, PREGNANT_PANEL, BORN_PANEL, HINT_PANEL, TALK_PANEL } = CONFIDANT_PANEL_KEY;
export type Occasion = typeof MARRY_PANEL | typeof PREGNANT_PANEL | typeof BORN_PANEL;

const SEASONS = 4;
/** Seasons from a pregnancy to the birth. */
const SEASONS_TO_BIRTH = 3;
const FADING = 0.2;
/** Seconds until the panel closes after a birth, when the naming has opened. */
const NAMING = 0.25;

/**
 * Announcement of a wedding, a pregnancy or a birth, over the whole screen. The second tap closes
 * it.
 */
export class ConfidantAppearEventPanel extends UIView {
  private _event = ref(HappyEvent, '');
  private _chamber = ref(Picture, 'chamber');
  private _wedding = ref(Node, 'wedding');
  private _lady = ref(Picture, 'lady');
  private _birth = ref(BirthRoom, 'birth');
  private _birthWriting = ref(BrushWriting, 'birth');
  private _title = ref(Label, 'writing/title');
  private _sentence = ref(Label, 'foot/sentence');

  private _key: Occasion = MARRY_PANEL;
  private _isClosing = false;
  private _newborn: ChildData | undefined;

  /** Called after the panel has closed. */
  onClosed: () => void = () => {};

  override init(key: Occasion = BORN_PANEL): void {
    this._key = key;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onTap, this);
    // As part of another view the panel shows nothing by itself here; it waits for initData.
    if (this.viewModule) {
      this.initData(this._key);
    }
  }

  /** @param newborn Child whose birth is announced. */
  initData(key: Occasion, newborn = key === BORN_PANEL ? findNewborn() : undefined): void {
    this._key = key;
    this._newborn = newborn;
    // An embedded panel is used again: the last closing has left this flag set and the opacity at
    // 0, and without the reset it would stay invisible and ignore the closing tap.
    this._isClosing = false;
    this.node.opacity = 255;
    this._wedding.active = key === MARRY_PANEL;
    this._lady.node.active = key !== BORN_PANEL;
    this._birth.node.active = key === BORN_PANEL;
    switch (key) {
      case MARRY_PANEL:
        this._showWedding();
        this._event.begin(true);
        break;
      case PREGNANT_PANEL:
        this._showNews();
        this._event.begin(false);
        break;
      case BORN_PANEL:
        this._showBirth();
    }
  }

  private _showWedding(): void {
    this._chamber.path = 'ui/scenes/wedding/chamber/wedding';
    this._showWife('bride');
    this._title.text = getText('confidant.event.marry');
    // With 0 seasons ahead this names the present season.
    this._sentence.text = getText('confidant.event.marryText', seasonAhead(0), this._wifeName);
    void AudioMgr.instance.playSfx('34-Develop');
  }

  private _showNews(): void {
    this._chamber.path = 'ui/scenes/wedding/chamber/evening';
    this._showWife('expecting');
    this._title.text = getText('confidant.event.pregnant');
    const due = seasonAhead(SEASONS_TO_BIRTH);
    this._sentence.text = getText('confidant.event.pregnantText', this._wifeName, due);
  }

  private _showBirth(): void {
    if (this._newborn) {
      this._birth.show(this._newborn);
      this._birthWriting.write(0.3);
    }
  }

  private _showWife(dress: 'bride' | 'expecting'): void {
    const wife = Account.get().role.confidant.getWifeData();
    this._lady.path = wife ? `ui/scenes/wedding/${dress}/${fileOf(wife)}` : '';
  }

  private get _wifeName(): string {
    return Account.get().role.confidant.getWifeData()?.name ?? '';
  }

  private _onTap(): void {
    // A birth has its own writing, so the tap must ask the one that is running for this occasion.
    const writing = this._key === BORN_PANEL ? this._birthWriting : this._event;
    if (!writing.isOver) {
      writing.finish();
    } else if (!this._isClosing) {
      // Set before anything else, so that further taps during the fade neither repeat the
      // follow-up nor start a second tween.
      this._isClosing = true;
      // The follow-up starts while the panel still covers the screen. After a birth the panel
      // waits 0.25 seconds and fades for 0.2, so it is gone after 0.45; otherwise the fade begins
      // at once.
      this._goOn();
      tween(this.node)
        .delay(this._key === BORN_PANEL ? NAMING : 0)
        .to(FADING, { opacity: 0 })
        .call(() => this._close())
        .start();
    }
  }

  private _close(): void {
    this._chamber.path = '';
    this._birth.hide();
    if (this.viewModule) {
      this.disposeSelf();
    } else {
      this.node.active = false;
    }
    // Comes last, so that the owner finds the panel already hidden and may show the next occasion
    // from here.
    this.onClosed();
  }

  /** Continues with the wife's home after a wedding, or with the naming after a birth. */
  private _goOn(): void {
    if (this._key === MARRY_PANEL) {
      const params = {
        str: getText('confidant.hint.text9', this._wifeName),
        type: CONFIDANT_TALK_EVENT.MARRY_END_HINT,
      };
      // Only asks for the hint; whoever listens to the event shows it, with the type that tells
      // what its end leads to.
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: HINT_PANEL, params });
    } else if (this._newborn) {
      this._greetChild(this._newborn);
    }
  }

  private _greetChild(child: ChildData): void {
    const wife = Account.get().role.confidant.getWifeData();
    // The two steps are independent: without a wife nobody speaks, but a nameless child still gets
    // the naming view, and a child with a name is only greeted.
    if (wife) {
      const data = speaker(wife, wordsOfBirth(child.sex));
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, {
        key: TALK_PANEL,
        params: { data },
      });
    }
    if (!child.name) {
      UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, child, true);
    }
  }
}

/** Child whose birth has not been announced yet, or else the youngest one, if possible without a name. */
function findNewborn(): ChildData | undefined {
  // Among several unannounced children the first in the list is taken, but among those of section
  // ONE the last. An empty list gives undefined, and then neither the birth nor a greeting is
  // shown.
  const { childDataArr: children } = Account.get().role.child;
  return (
    children.find(({ section }) => section === CHILD_SECTION.ZERO) ??
    children.findLast(({ section }) => section === CHILD_SECTION.ONE) ??
    children.at(-1)
  );
}

/** Text for a season ahead, such as "the spring of the 14th year". */
function seasonAhead(seasons: number): string {
  const { year, season } = GameData.instance;
  // Seasons count from 0 to 3, and the overflow goes into the year: season 2 of year 13 plus 3
  // gives 5, hence year 14 and season 1.
  const ahead = season + seasons;
  return StaticData.instance.types.getYearSeasonName(
    year + Math.floor(ahead / SEASONS),
    ahead % SEASONS,
  );
}
