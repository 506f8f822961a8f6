import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import type { ChildData } from '@/cache/child/ChildData';
import { speaker, wordsOfBirth } from '@/cache/confidant/confidantWords';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { CONFIDANT_PANEL_KEY, CONFIDANT_TALK_EVENT } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Label, Node, Picture, ref, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { fileOf } from '../ladyPictures';
import { HappyEvent } from './HappyEvent';

const { MARRY_PANEL, PREGNANT_PANEL, BORN_PANEL, HINT_PANEL, TALK_PANEL } = CONFIDANT_PANEL_KEY;
export type Occasion = typeof MARRY_PANEL | typeof PREGNANT_PANEL | typeof BORN_PANEL;

const SEASONS = 4;
/** Seasons from the news of a child to its birth. */
const SEASONS_TO_BIRTH = 3;
const FADING = 0.2;

/** A wedding, the news of a child, or its birth: a picture over everything. The second tap closes it. */
export class ConfidantAppearEventPanel extends UIView {
  private _event = ref(HappyEvent, '');
  private _chamber = ref(Picture, 'chamber');
  private _wedding = ref(Node, 'wedding');
  private _lady = ref(Picture, 'lady');
  private _birth = ref(Node, 'birth');
  private _baby = ref(Picture, 'birth/baby');
  private _title = ref(Label, 'writing/title');
  private _sentence = ref(Label, 'foot/sentence');

  private _key: Occasion = MARRY_PANEL;
  private _isClosing = false;

  /** Runs once it has closed. */
  onClosed: () => void = () => {};

  override init(key: Occasion = BORN_PANEL): void {
    this._key = key;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onTap, this);
    if (this.viewModule) {
      this.initData(this._key);
    }
  }

  initData(key: Occasion): void {
    this._key = key;
    this._isClosing = false;
    this.node.opacity = 255;
    this._wedding.active = key === MARRY_PANEL;
    this._lady.node.active = key !== BORN_PANEL;
    this._birth.active = key === BORN_PANEL;
    switch (key) {
      case MARRY_PANEL:
        this._showWedding();
        break;
      case PREGNANT_PANEL:
        this._showNews();
        break;
      case BORN_PANEL:
        this._showBirth();
    }
    this._event.begin(this._title.text.length, key === MARRY_PANEL);
  }

  private _showWedding(): void {
    this._chamber.path = 'ui/scenes/wedding/chamber/wedding';
    this._showWife('bride');
    this._title.text = getText('confidant.event.marry');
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
    const isBoy = youngest()?.sex !== CHILD_SEX_TYPE.FEMALE;
    this._chamber.path = 'ui/scenes/child_birth/room';
    this._baby.path = `ui/scenes/child_birth/baby/${isBoy ? 'boy' : 'girl'}`;
    this._title.text = getText(isBoy ? 'confidant.event.son' : 'confidant.event.daughter');
    this._sentence.text = getText('confidant.event.bornText', seasonAhead(0));
  }

  private _showWife(dress: 'bride' | 'expecting'): void {
    const wife = Account.get().role.confidant.getWifeData();
    this._lady.path = wife ? `ui/scenes/wedding/${dress}/${fileOf(wife)}` : '';
  }

  private get _wifeName(): string {
    return Account.get().role.confidant.getWifeData()?.name ?? '';
  }

  private _onTap(): void {
    if (!this._event.isOver) {
      this._event.finish();
    } else if (!this._isClosing) {
      this._isClosing = true;
      tween(this.node)
        .to(FADING, { opacity: 0 })
        .call(() => this._close())
        .start();
    }
  }

  private _close(): void {
    this._chamber.path = '';
    if (this.viewModule) {
      this.disposeSelf();
    } else {
      this.node.active = false;
    }
    this.onClosed();
    this._goOn();
  }

  /** A bride moves in; a newborn child gets its name. */
  private _goOn(): void {
    if (this._key === MARRY_PANEL) {
      const params = {
        str: getText('confidant.hint.text9', this._wifeName),
        type: CONFIDANT_TALK_EVENT.MARRY_END_HINT,
      };
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, { key: HINT_PANEL, params });
    } else if (this._key === BORN_PANEL) {
      this._greetChild(youngest());
    }
  }

  private _greetChild(child: ChildData | undefined): void {
    const wife = Account.get().role.confidant.getWifeData();
    if (wife && child) {
      const data = speaker(wife, wordsOfBirth(child.sex));
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, {
        key: TALK_PANEL,
        params: { data },
      });
    }
    if (child && !child.name && assets.hasPrefab(ViewModule.CHILD_CHANGE_NAME_VIEW)) {
      UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, child, true);
    }
  }
}

/** The newborn, as long as it is at home. */
const youngest = (): ChildData | undefined =>
  Account.get()
    .role.child.childDataArr.filter(({ section }) => section <= CHILD_SECTION.ONE)
    .at(-1);

/** Such as "the spring of the 14th year", so many seasons from now. */
function seasonAhead(seasons: number): string {
  const { year, season } = GameData.instance;
  const ahead = season + seasons;
  return StaticData.instance.types.getYearSeasonName(
    year + Math.floor(ahead / SEASONS),
    ahead % SEASONS,
  );
}
