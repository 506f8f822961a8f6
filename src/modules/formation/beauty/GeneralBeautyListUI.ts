/*
 * Fills a column with confidants' heads and offers a menu that narrows it to one attribute.
 * Choosing a kind runs from onTaskToggle through _fill, which first returns the present heads to
 * the pool and then adds new ones in turns. The first head added is chosen at once, and its event
 * reaches both this column, which remembers the selected head, and the formation screen.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import {
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  Sprite,
  type Toggle,
} from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { attrIcon, GeneralBeautyHeadItem } from './GeneralBeautyHeadItem';
import { scrollOnlyInside } from './scrollOnlyInside';
import { selectHead } from './selectHead';

/** Attributes that confidants strengthen; the type behind the last one stands for all of them. */
const KINDS = [1, 2, 3, 4, 5, 6];
/**
 * One above the last of KINDS, so it belongs to the toggle named with 6.
 */
const ALL = 7;
/** Largest number of visible heads. */
const IN_VIEW = 8;

/**
 * Label colours in the menu for a kind the player has confidants of, and below for a kind without.
 */
const PRESENT = 0xffffdd;
const ABSENT = 0xb7b7b7;

/** The column of the player's confidants beside their formation; it can be narrowed to what they strengthen. */
export class GeneralBeautyListUI extends UIView {
  /** A confidant's head. */
  _headPrefab = prefabRef();
  _btnFilter = ref(Node);

  private _svList = ref(ScrollView, 'svList');
  private _tc = ref(Node, 'tc');
  private _tcbg = ref(Node, 'tcbg');
  private _filterLb = ref(Label, 'btnFilter/Background/Label');
  private _filterSp = ref(Sprite, 'btnFilter/Background/type');

  private _selectHead: GeneralBeautyHeadItem | null = null;
  private _heads: GeneralBeautyHeadItem[] = [];
  private readonly _nodePool: GeneralBeautyHeadItem[] = [];

  override start(): void {
    super.start();
    this._openMenu(false);
    this.on(EventEnum.GENERAL_BEAUTY_SELECT_HEAD, (head) => {
      this._selectHead = selectHead(this._selectHead, head);
    });
    this.inFrame(1, () => {
      this._fillAll();
      this._initToggles();
    });
    this._btnFilter.on('touch-end', () => this._openMenu(!this._tc.active));
    scrollOnlyInside(this._svList);
  }

  /**
   * Heads in the pool have been taken out of the list, so they are destroyed separately.
   */
  override onDestroy(): void {
    for (const { node } of this._nodePool) {
      node.destroy();
    }
    super.onDestroy();
  }

  /** A kind was chosen in the menu; the toggle's name ends in its number, counted from 0. */
  onTaskToggle({ node }: Toggle): void {
    // For example, tog2 gives type 3 and tog6 gives 7, which is ALL. One digit is read, so the
    // names must end in a single digit.
    const type = Number(node.name.at(-1)) + 1;
    if (type === ALL) {
      this._fillAll();
    } else {
      // A kind without confidants has no entry in the map and leaves the column empty.
      this._fill(Account.get().role.confidant.confidantsTypeMap.get(type) ?? []);
    }
    this._filterLb.text = getText(
      type === ALL ? 'childskillitem.country4' : `horse.attribute2.text0${type}`,
    );
    showAsyncImage(this._filterSp, attrIcon(type));
    this.closeMenu();
  }

  /** Closes the list, also after a tap on the selected head. */
  closeMenu(): void {
    this._openMenu(false);
  }

  private _openMenu(isOpen: boolean): void {
    this._tc.active = isOpen;
    this._tcbg.active = isOpen;
  }

  private _initToggles(): void {
    const { confidantsTypeMap } = Account.get().role.confidant;
    for (const type of KINDS) {
      const node = this._tc.find(`tog${type - 1}`);
      const toggle = node?.getComponent<Toggle>('Toggle');
      const label = node?.find('lb');
      const disabled = node?.find('disableSp');
      // An incomplete toggle is skipped, and the remaining kinds are still set up.
      if (!toggle || !label || !disabled) {
        continue;
      }
      const isPresent = confidantsTypeMap.has(type);
      toggle.interactable = isPresent;
      disabled.active = !isPresent;
      label.color = isPresent ? PRESENT : ABSENT;
    }
  }

  // Heads

  private _fillAll(): void {
    this._fill(Account.get().role.confidant.getConfidantsSort());
  }

  private _fill(beauties: readonly ConfidantData[]): void {
    this._clear();
    fillInTurns(this, beauties, IN_VIEW, (beauty) => this._addHead(beauty));
  }

  private _addHead(beauty: ConfidantData): void {
    // Pooled heads were cleared in _clear, so data and type are set anew for old and new heads
    // alike.
    const head = this._nodePool.pop() ?? this._makeHead();
    if (!head) {
      return;
    }
    this._heads.push(head);
    this._svList.content?.addChild(head.node);
    // Type and data must both be set before the click below: the type decides which event is
    // emitted, and the listeners read the data from the head.
    head.setItemMoudleType(HEAD_MODULE_TYPE.GENERAL_FORMATION);
    head.initItem(beauty);
    if (this._heads.length === 1) {
      head.headClickEndEvent();
    }
  }

  private _makeHead(): GeneralBeautyHeadItem | null {
    return instantiate(this._headPrefab).getComponent(GeneralBeautyHeadItem);
  }

  private _clear(): void {
    // Must be forgotten with the old heads. selectHead keeps an old head that has no data, so a
    // cleared one left here would block the new selection from being recorded.
    this._selectHead = null;
    for (const head of this._heads) {
      head.node.removeFromParent();
      // Also removes the selection mark; a reused head that still had it would ignore clicks.
      head.clearData();
      this._nodePool.push(head);
    }
    this._heads = [];
  }
}
