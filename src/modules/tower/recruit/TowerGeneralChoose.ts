/*
 * Lets the player win cards in the order of their table. askForCards requests the state, and
 * _loadTowerRecruitInfo picks the cards for his country, counts those already won and rebuilds the
 * list. _show puts one card into the figure, the price and the panel on the right, and enables the
 * button only for the next card in line. onChoose checks souls and floors before it sends the
 * request, and a success moves the list on by one card without loading it again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  addCopy,
  Button,
  instantiate,
  Label,
  Layout,
  Node,
  prefabRef,
  ref,
  ScrollView,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralCardRow } from '@/static_data/GeneralCard';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { CardFigure } from './CardFigure';
import { giftOf, isEquipmentCard } from './cardGift';
import { TowerGeneralChooseItem } from './TowerGeneralChooseItem';
import { TowerGeneralRightInfo } from './TowerGeneralRightInfo';

/** The answer to a card that has been recruited before. */
const KNOWN = 2;
const PAGE = 825;
const PAGE_SECONDS = 1;
/** Distance by which the list is scrolled beyond a card. */
const BEYOND = 206;
const TOO_DEAR = 0xff667c;
const AFFORDABLE = 0xffffff;

/** The hall of the trials tower: its generals are won for weapon souls, one after another. */
export class TowerGeneralChoose extends View {
  _chooseItem = prefabRef();
  _rightInfo = prefabRef();

  private _svlist = ref(ScrollView, 'svlist');
  private _btnChoose = ref(Button, 'choose_bg/btn_choose');
  private _soulValue = ref(Label, 'soul_layout/soul_value');
  private _rightNode = ref(Node, 'right_info');
  private _figure = ref(CardFigure, 'figure');
  private _hint = ref(Node, 'hint');

  private _generalCardInfos: GeneralCardRow[] = [];
  /**
   * Null until the first answer, which keeps onTabShown from asking while the request from start
   * is still under way.
   */
  private _curInfo: Answers['S_2_C_LOAD_TOWER_RECRUIT_INFO'] | null = null;
  /** Number of recruited cards, which is the index of the next one. */
  private _getFlag = 0;
  /**
   * The ident of the next card, the only one for which the button works; 0 when none is left.
   */
  private _getId = 0;
  /**
   * The card looked at, which may be another than the next one and is kept when the list is
   * rebuilt.
   */
  private _curItem: GeneralCardRow | null = null;
  /**
   * The marked item; null tells _onSelect that the list itself is choosing.
   */
  private _oldSelect: TowerGeneralChooseItem | null = null;

  override start(): void {
    super.start();
    this._btnChoose.interactable = false;
    this.hear(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO, this._loadTowerRecruitInfo);
    this.hear(Protocol.S_2_C_RECRUIT_TOWER_GENERAL, this._recruitTowerGeneral);
    this.on(EventEnum.TOWER_GENERAL_ITEM_SELECT, this._onSelect);
    this.onStale(askForCards);
    askForCards();
  }

  /** Floors may have been passed since, and souls won. */
  override onTabShown(): void {
    if (this._curInfo) {
      askForCards();
    }
  }

  // The list

  private _loadTowerRecruitInfo(info: Answers['S_2_C_LOAD_TOWER_RECRUIT_INFO']): void {
    const { countryId } = Account.get().role;
    const cards = Object.values(StaticData.instance.generalCard.json);
    this._curInfo = info;
    // Cards of country 0 are offered to everybody, the others only to players of their own
    // country.
    this._generalCardInfos = cards.filter((card) => [0, countryId].includes(card.countryId));
    // If the latest card stands at index 4, five are won and index 5 is next. Without a match
    // findIndex gives -1, so the count is 0. This holds only because cards are won in the order of
    // the table.
    this._getFlag =
      1 + this._generalCardInfos.findIndex(({ ident }) => ident === info.latestRecGeneralId);
    this._hint.active = this._generalCardInfos.length === 0;
    this._buildList(info);
  }

  /** Shows the next card, unless the player has looked at another one before. */
  private _buildList(info: Answers['S_2_C_LOAD_TOWER_RECRUIT_INFO']): void {
    const { content } = this._svlist;
    // Compared with the old _getId, so this must come before that is renewed below. A player who
    // was looking at the next card moves on with the list, while any other card he chose stays in
    // view.
    const chosen = this._curItem?.ident === this._getId ? null : this._curItem;
    content?.destroyChildren();
    this._oldSelect = null;
    for (const [index, card] of this._generalCardInfos.entries()) {
      addCopy(content, this._chooseItem, TowerGeneralChooseItem).initItem(
        card,
        index,
        this._getFlag,
        info,
      );
    }
    // When all cards are won, the count is one past the end, so the last one is shown: 12 of 12
    // gives index 11. An empty list gives -1, which finds no item.
    const next = Math.min(this._getFlag, this._generalCardInfos.length - 1);
    const shown = this._itemAt(chosen ? this._generalCardInfos.indexOf(chosen) : next);
    if (!shown) {
      return;
    }
    // Renewed before _show, which compares the card with it to set the button.
    this._getId = this._generalCardInfos[this._getFlag]?.ident ?? 0;
    this._addRightInfo();
    shown.setSelect(true);
    this._show(shown.card);
    this._scrollTo(shown);
  }

  private _itemAt(index: number): TowerGeneralChooseItem | null {
    // Items are found by the names of their nodes, which have to be their indices in the list.
    return this._svlist.content?.find(String(index))?.getComponent(TowerGeneralChooseItem) ?? null;
  }

  private _addRightInfo(): void {
    const panel = instantiate(this._rightInfo);
    // _show finds the panel again by this name.
    panel.name = 'right';
    this._rightNode.destroyChildren();
    this._rightNode.addChild(panel);
  }

  /** Among the first cards the list would go past the one that it is to show. */
  private _scrollTo({ node }: TowerGeneralChooseItem): void {
    const { content, maxOffset } = this._svlist;
    // The position of the card and the width of the content are read right below, so the layout
    // has to be settled first.
    content?.getComponent(Layout)?.settle();
    // With a content 2000 wide, a card at x 794 gives (794 + 206) / 2000, half of the greatest
    // offset. The 1 avoids a division by zero.
    const share = (node.x + BEYOND) / (content?.width || 1);
    const left = node.x - node.width / 2;
    this._svlist.scrollToOffset({ x: Math.min(left, share * maxOffset.x) });
  }

  onPrePage(): void {
    this._turnPage(-PAGE);
  }

  onNextPage(): void {
    this._turnPage(PAGE);
  }

  private _turnPage(way: number): void {
    // The offset is taken without its sign, as the target is counted from 0 upwards: from 300 the
    // next page leads to 1125.
    this._svlist.scrollToOffset({ x: Math.abs(this._svlist.offset.x) + way }, PAGE_SECONDS);
  }

  // The card that is looked at

  /** The first one is chosen by the list itself. */
  private _onSelect({ select_node }: { select_node: TowerGeneralChooseItem }): void {
    const former = this._oldSelect;
    this._oldSelect = select_node;
    // A second tap on the same card must not take its mark away.
    if (former !== select_node) {
      former?.setSelect(false);
    }
    // Without a former item the choice comes from _buildList, which calls _show itself.
    if (former) {
      this._show(select_node.card);
    }
  }

  private _show(card: GeneralCardRow): void {
    this._curItem = card;
    this._btnChoose.interactable = card.ident === this._getId;
    this._soulValue.text = card.needSoul;
    // A price equal to the souls of the last answer still counts as affordable; before an answer
    // they count as 0.
    this._soulValue.node.color = card.needSoul > (this._curInfo?.soul ?? 0) ? TOO_DEAR : AFFORDABLE;
    this._rightNode.find('right')?.getComponent(TowerGeneralRightInfo)?.initInfo(card);
    this._figure.show(card);
  }

  // Recruiting

  onChoose(): void {
    const card = this._curItem;
    if (!card || !this._curInfo) {
      return;
    }
    // If both souls and floors are lacking, only the souls are mentioned.
    if (Account.get().role.weaponSoul < card.needSoul) {
      warn('tower.generalChoose.notice2');
    } else if (this._curInfo.passLayerId < card.preLayerId) {
      warn('tower.generalChoose.notice1');
    } else {
      void AudioMgr.instance.playSfx('29-Choose.mp3');
      // Looked up before the request, because after a success he could not be told from a general
      // who has just joined.
      const known = Account.get().role.general.getGeneralById(card.generalId);
      // The request names the card by its ident, not by the general's own id. The callback only
      // tells of a general who served already; the list is moved on by _recruitTowerGeneral.
      ask(
        Protocol.C_2_S_RECRUIT_TOWER_GENERAL,
        { generalId: card.ident },
        Protocol.S_2_C_RECRUIT_TOWER_GENERAL,
        {
          onAnswer: ({ ret }) => {
            if (known && ret === ServerRetEnum.SUCCESS) {
              inform('tower.generalChoose.serves', known.name);
            }
          },
        },
      );
    }
  }

  private _recruitTowerGeneral({ ret }: Answers['S_2_C_RECRUIT_TOWER_GENERAL']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      this._goOn();
    } else if (ret === KNOWN) {
      inform('tower.generalChoose.notice3');
      this._itemAt(this._getFlag - 1)?.setStatus(true);
    }
  }

  private _goOn(): void {
    const won = this._itemAt(this._getFlag);
    // Counts up before the look-up, so the won item has to be fetched first: with three won, index
    // 3 is the new card and index 4 the next.
    const next = this._itemAt(++this._getFlag);
    won?.setStatus(true);
    if (won) {
      shine(won.node);
      tellOfThing(won.card);
    }
    // Has to be renewed before the next item is selected, since _show enables the button by this
    // id.
    this._getId = next?.card.ident ?? 0;
    // Stays off when no card is left.
    this._btnChoose.interactable = false;
    if (next) {
      next.setSelect(true);
      this._scrollTo(next);
    }
  }
}

/**
 * Needs no instance, so it can be handed to onStale as it is; the answer arrives in
 * _loadTowerRecruitInfo.
 */
const askForCards = () => Connection.get().send(Protocol.C_2_S_LOAD_TOWER_RECRUIT_INFO);

/** Announces a won thing; generals are announced by their own model. */
function tellOfThing(card: GeneralCardRow): void {
  if (isEquipmentCard(card)) {
    const text = getText('tower.generalChoose.won', giftOf(card)?.name ?? '');
    informOf(text);
  }
}
