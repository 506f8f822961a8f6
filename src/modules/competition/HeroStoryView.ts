/*
 * Presents one hero with his values, formation and figure, and handles likes and challenges. Data
 * comes in two steps: the list of heroes leads to refresh, which shows what the list knows and
 * requests the rest; the answer reaches onSingleHeroLoad and is kept in _data. Until then likes
 * and challenges send nothing. Acknowledgements update _data and the shared challenge record in
 * place, and _showDetails draws from both. Since answers may come after the player has moved on,
 * they are matched with the shown hero by account and server.
 */
import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, prefabRef, ref, Sprite, withCommas } from '@/engine';
import type { FormationItem } from '@/modules/crossbattle/fight/FormationItem';
import { addSlots, showSlots } from '@/modules/crossbattle/fight/formationSlots';
import type { Answers } from '@/network/protocol/Protocol';
import {
  CompetitionFighterInfo,
  type HeroStoryPlayerData,
} from '@/network/protocol/ProtocolCompetition';
import { BONUS_OF_LIKE, LIKE_PRICES, MOST_LIKES } from '@/rules/competition';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';
import { FighterFigure } from './FighterFigure';
import { figureOf, headOf } from './figures';

type Details = Answers['S_2_C_COMPETITION_CHALLENGEINFO'];
type Id = Pick<Details, 'accid' | 'serverID'>;

const NONE_LEFT = 0xdc0000;
const SOME_LEFT = 0x20ef4c;
/**
 * The order counts: _write fills the labels by position, so its callers pass their six values in
 * this sequence.
 */
const VALUES = ['server', 'name', 'level', 'power', 'likes', 'bonus'];

const tell = (key: string): void => inform(key);

/** The heroes of the last competition between servers, one at a time: the player can like and challenge them. */
export class HeroStoryView extends UIView {
  /** A place of his formation. */
  _formationItem = prefabRef();

  private _formationParent = ref(Node, 'right_bg/formation_parent');
  private _title = ref(Sprite, 'left_bg/title');
  private _head = ref(Sprite, 'left_bg/head_bg/head');
  private _figure = ref(FighterFigure, 'figure');
  private _values = VALUES.map((name) => ref(Label, `left_bg/info_layout/${name}/value`));
  private _fighted = ref(Node, 'fighted');
  private _like = ref(Label, 'like_num');
  private _godLike = ref(Label, 'god_like_num');
  private _tips = ref(Node, 'tips_node');
  private _given = ref(Label, 'tips_node/layout/tip_num');
  private _tool = ref(Node, 'tool');

  private _formation: readonly FormationItem[] = [];
  private _curHero: HeroStoryPlayerData | null = null;
  /**
   * Null from the choice of a hero until his details arrive; the handlers of likes and challenges
   * send nothing in that time.
   */
  private _data: Details | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPETITION_ON_HERO_LOAD, this.onHerosLoad);
    this.on(EventEnum.COMPETITION_ON_HERO_SELECT, this.refresh);
    this.on(EventEnum.COMPETITION_ON_SINGLE_HERO, this.onSingleHeroLoad);
    this.on(EventEnum.COMPETITION_ON_LIKE, this.onLikeAck);
    this.on(EventEnum.COMPETITION_ON_FIGHT, this.onFightAck);
    this.on(EventEnum.COMPETITION_ON_TOOL_CLOSE, this._onToolClose);
    this.onStale(this._ask);
    this._formation = addSlots(this._formationItem, this._formationParent, 'left');
    for (const place of this._formation) {
      place.alwaysShowBg = true;
    }
    showSlots(this._formation, []);
  }

  override start(): void {
    super.start();
    this._ask();
  }

  private _ask(): void {
    Competition.instance.msg.challenge16Req();
  }

  /** Goes on with the hero who is shown, also when the list is told again. */
  onHerosLoad(): void {
    const seat = Competition.instance.heros.findIndex((hero) => this._isShown(hero));
    // findIndex gives -1 if nobody is shown yet or the hero has left the list; seat 0 is shown
    // then.
    this.refresh(Math.max(0, seat));
  }

  /** Shows the hero of a seat; of an empty one nothing is to be seen. */
  refresh(seat: number): void {
    const hero = Competition.instance.heros[seat];
    // An empty seat leaves the view, and the hero shown so far, as it is.
    if (!hero || hero.nameLen <= 0) {
      return;
    }
    this._curHero = hero;
    // Dropping the old details first keeps a like or challenge from going out on the strength of
    // another hero's data.
    this._data = null;
    const portrait = { imgType: hero.imgType, imgID: hero.imgId };
    showAsyncImage(this._title, `ui/common/d/d1227_${hero.round + 1}`);
    showAsyncImage(this._head, headOf(portrait));
    this._figure.show(figureOf(portrait));
    // The four blanks clear level, power, likes and bonus of the hero before.
    this._write([PeerList.get().nameOf(hero.serverID), hero.name, '', '', '', '']);
    this._fighted.active = false;
    showSlots(this._formation, []);
    Competition.instance.msg.challengeInfoReq(hero);
  }

  private _write(values: readonly (string | number)[]): void {
    for (const [index, value] of values.entries()) {
      this._values[index].text = value;
    }
  }

  /** Whether an answer is about the hero who is shown. */
  private _isShown({ accid, serverID }: Id): boolean {
    return this._curHero?.accid === accid && this._curHero.serverID === serverID;
  }

  onSingleHeroLoad(hero: Details): void {
    // An answer about a hero the player has left is dropped.
    if (this._isShown(hero)) {
      this._data = hero;
      this._showDetails();
    }
  }

  private _showDetails(): void {
    const { _curHero: hero, _data: data } = this;
    const { challenge } = Competition.instance;
    const { freeThumbsUp = 0, goldThumbsUp = 0 } = challenge ?? {};
    // These counts belong to the player and not to the hero, so they are drawn even while details
    // are missing.
    showLeft(this._like, freeThumbsUp);
    showLeft(this._godLike, goldThumbsUp);
    this._given.text = freeThumbsUp + goldThumbsUp;
    if (!hero || !data) {
      return;
    }
    const { level, power, totalThumbsUp, thumbsUp } = data;
    const bonus = `${BONUS_OF_LIKE * thumbsUp}%`;
    const strength = withCommas(power);
    this._write([
      PeerList.get().nameOf(hero.serverID),
      hero.name,
      level,
      strength,
      totalThumbsUp,
      bonus,
    ]);
    this._fighted.active = data.isWin !== 0;
    // Without a formation the places stay empty, as refresh left them.
    if (data.formationId !== 0) {
      showSlots(this._formation, data.generalLoc);
    }
  }

  // Likes

  onLike(): void {
    const { challenge, msg } = Competition.instance;
    const { _curHero: hero, _data: data } = this;
    // The player's limit over all heroes is checked first, then whether this hero has had his free
    // like. If neither applies and details are missing, nothing happens.
    if ((challenge?.freeThumbsUp ?? 0) >= MOST_LIKES) {
      tell('dialog.heroStory.text14');
    } else if (data?.freeThumbsUp) {
      tell('dialog.heroStory.text15');
    } else if (hero && data) {
      msg.lickHeroReq(hero, false);
    }
  }

  onGodLike(): void {
    const { challenge, msg } = Competition.instance;
    const { _curHero: hero, _data: data } = this;
    const used = challenge?.goldThumbsUp ?? 0;
    if (used >= MOST_LIKES) {
      tell('dialog.heroStory.text14');
    } else if (data?.goldThumbsUp) {
      tell('dialog.heroStory.text15');
    } else if (hero && data) {
      // Beyond the end of the table the last price holds.
      const price = LIKE_PRICES[Math.min(used, LIKE_PRICES.length - 1)];
      // The question is text11 for the first like, text12 for the second and text13 from the third
      // on.
      const key = `dialog.heroStory.text${11 + Math.min(used, 2)}`;
      const question = new MessageBoxOption(getText(key, price));
      question.cost = price;
      // The count may have changed while the box was open; the price agreed to would then be out
      // of date and nothing is sent. The like goes to the hero who was shown when the box opened.
      question.success = () => {
        // Each like is more expensive than the one before.
        if (Competition.instance.challenge?.goldThumbsUp === used) {
          msg.lickHeroReq(hero, true);
        }
      };
      MessageBox.Show(question);
    }
  }

  onLikeAck(like: Answers['S_2_C_COMPETITION_LIKE']): void {
    // The same field name is a running count in the challenge record and a mark in the hero's
    // details.
    const counter = like.useGold ? 'goldThumbsUp' : 'freeThumbsUp';
    const { challenge } = Competition.instance;
    if (challenge) {
      challenge[counter] = like.times;
    }
    if (this._data && this._isShown(like)) {
      this._data[counter] = 1;
      this._data.thumbsUp++;
      this._data.totalThumbsUp++;
      pop(this._head.node);
    }
    // Called even for a hero no longer shown, as the player's remaining likes have changed.
    this._showDetails();
    NoticeUtil.showReward(like.costType, like.id, like.value);
  }

  /** Shows or hides how many likes the player has given. */
  onTips(): void {
    this._tips.active = !this._tips.active;
  }

  // Challenges

  onFight(): void {
    const { _curHero: hero, _data: data } = this;
    if (data?.isWin) {
      tell('dialog.heroStory.text16');
    } else if (hero && data) {
      Competition.instance.msg.fightHeroReq(hero);
    }
  }

  onFightAck(fight: Answers['S_2_C_COMPETITION_CHALLENGE']): void {
    const { accid, serverID, serverIDLen, isWin, battleReportId } = fight;
    if (isWin) {
      const beaten = Object.assign(new CompetitionFighterInfo(), { accid, serverID, serverIDLen });
      // HeroShowItem looks through this list to mark beaten heroes, so the victory shows there
      // without asking the server again.
      Competition.instance.challenge?.fighterInfo.push(beaten);
      if (this._data && this._isShown(fight)) {
        this._data.isWin = isWin;
        this._showDetails();
      }
      tell('dialog.heroStory.text18');
      // Searched in the list, because the shown hero may have changed since the challenge. A round
      // of 2 gives text127.
      const hero = Competition.instance.heros.find(
        (one) => one.accid === accid && one.serverID === serverID,
      );
      if (hero) {
        tell(`dialog.competition.text${125 + hero.round}`);
      }
    } else {
      warn('dialog.heroStory.text19');
    }
    Competition.instance.showBattle(battleReportId);
  }

  // Other screens

  onChangeFighter(): void {
    UIManager.instance.open(ViewModule.COMPETITION_HERO_SHOW_VIEW);
  }

  onTool(): void {
    // Hidden while the tool screen is open; COMPETITION_ON_TOOL_CLOSE brings it back.
    this._tool.active = false;
    UIManager.instance.open(ViewModule.COMPETITION_TOOL_VIEW);
  }

  private _onToolClose(): void {
    this._tool.active = true;
  }

  onClose(): void {
    this.disposeSelf();
  }
}

function showLeft(label: Label, used: number): void {
  // More likes than MOST_LIKES count as none left, not as a negative number.
  const left = Math.max(0, MOST_LIKES - used);
  label.text = `${left}/${MOST_LIKES}`;
  label.node.color = left === 0 ? NONE_LEFT : SOME_LEFT;
}
