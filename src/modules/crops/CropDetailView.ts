/*
 * Fills a panel with the name, facts and texts of one corps and arranges it for one of two
 * layouts. `_type` decides which parts and places are used, `_info` what they say. Data enters
 * through `showOwn` or `updateData` and passes through `_updateView`, which either fills the parts
 * or empties them while the details are not loaded. Edited texts travel through the notice view to
 * the server and reach the cached record of the player's corps after the server has accepted them.
 */
import { Account } from '@/cache/account/Account';
import type { CropInfo } from '@/cache/crops/CropInfo';
import { countryOf } from '@/config/CountryConfig';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { onPage } from '@/core/common/onPage';
import { UIView } from '@/core/common/UIView';
import {
  CropsRightEnum,
  CropsStateEnum,
  CropsDetailPanelTypeEnum as Kind,
} from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { escapeAllButColors, Label, Node, Picture, RichText, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';
import { CropFeast } from './CropFeast';
import { CropIconItem } from './CropIconItem';

/** Heights of the parts, measured from the upper screen edge. */
interface Places {
  /** Position of the flag's rod. */
  flag: readonly [x: number, y: number];
  /**
   * This and `facts` are turned into node positions by `onPage`.
   */
  heading: number;
  facts: number;
  /**
   * Size of the panel, assigned without conversion, not a position on the screen.
   */
  panel: number;
}

/**
 * Heading and panel add up to 688 in each of the three sets: 538 + 150, 554 + 134 and 602 + 86.
 * Keep that sum when moving a heading.
 */
const BOARD: Places = { flag: [316, 174], heading: 538, facts: 578, panel: 150 };
const TABLE: Places = { flag: [300, 152], heading: 554, facts: 601, panel: 134 };
/** Places in the player's own corps, where no buttons stand below the facts. */
const OWN_TABLE: Places = { ...TABLE, heading: 602, facts: 649, panel: 86 };
const MIDDLE = 316;
const PAPER = 0xefdfb8;

/**
 * Details of a corps, beside the pages of its window: a feast for strangers, the board for members.
 */
export class CropDetailView extends UIView {
  private _hall = ref(Node, 'hall');
  private _brothers = ref(Node, 'brothers');
  private _orchard = ref(Node, 'orchard');
  private _feast = ref(CropFeast, 'feast');
  private _flag = ref(Picture, 'flag');
  private _icon = ref(CropIconItem, 'flag/Icon');
  private _panel = ref(Node, 'panel');
  private _heading = ref(Node, 'heading');
  private _name = ref(Label, 'heading/legionNameLb');
  private _facts = ref(Node, 'facts');
  private _country = ref(Node, 'facts/countryIcon');
  private _level = ref(Label, 'facts/lvLb');
  private _rank = ref(Label, 'facts/rankLb');
  private _members = ref(Label, 'facts/numLb');
  private _leader = ref(Label, 'facts/leaderNameLb');
  private _declarationNode = ref(Node, 'declarationNode');
  private _bubble = ref(Node, 'declarationNode/bubble');
  private _declarationScroll = ref(ScrollView, 'declarationNode/txtScroll');
  private _declaration = ref(RichText, 'declarationNode/txtScroll/view/content/lb');
  private _declarationEdit = ref(Node, 'declarationNode/btn');
  private _boardNode = ref(Node, 'boardNode');
  private _boardScroll = ref(ScrollView, 'boardNode/txtScroll');
  private _board = ref(RichText, 'boardNode/txtScroll/view/content/lb');
  private _boardEdit = ref(Node, 'boardNode/btn');

  /**
   * The initial value does not switch any nodes; that happens when `type` is assigned.
   */
  private _type = Kind.BOARD;
  private _info: CropInfo | null = null;

  get type(): Kind {
    return this._type;
  }
  /**
   * The board goes with the hall and the brothers, the other kind with the orchard, the
   * declaration and the feast. `_type` is stored first because `_place` reads it for the layout
   * and for the banner.
   */
  set type(type: Kind) {
    this._type = type;
    const isBoard = type === Kind.BOARD;
    this._boardNode.active = isBoard;
    this._hall.active = isBoard;
    this._brothers.active = isBoard;
    this._orchard.active = !isBoard;
    this._declarationNode.active = !isBoard;
    this._feast.node.active = !isBoard;
    this._place();
  }

  /** Whether it shows the player's own corps. */
  get isOwn(): boolean {
    // Ids are compared, not objects, so a separate record of the same corps counts as the own one
    // too.
    return this._info !== null && this._info.crops_id === corps().cropsId;
  }

  get emblem(): Node {
    return this._icon.node;
  }

  override onLoad(): void {
    super.onLoad();
    // The player's post decides whether he may write here.
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._updateView);
  }

  /** Shows the player's own corps. Its name comes with the list of all corps. */
  showOwn(): void {
    // Draws the cached record at once, or the empty panel without one, and then asks for fresh
    // data.
    const { selfCropsInfo } = corps();
    this.updateData(selfCropsInfo);
    if (!selfCropsInfo?.crops_name) {
      this.watch(Protocol.C_2_S_LOAD_CROPS_INFO, {});
    }
    corps().requestMyCropsInfo();
  }

  updateData(info: CropInfo | null): void {
    // Must be worked out before `_info` is overwritten. Two null values in a row are not a change,
    // as both ids are undefined.
    const isNew = info?.crops_id !== this._info?.crops_id;
    this._info = info;
    // Switched off before `_updateView`, which may switch it on again. If the node simply stayed
    // active, there would be no new activation.
    if (isNew) {
      // The speech bubble starts anew for another corps.
      this._declarationNode.active = false;
    }
    this._updateView();
    // Scrolled after the new texts are in place. News about the same corps leaves the reader's
    // position alone: 5 after 5 keeps it, 8 after 5 goes to the top.
    if (isNew) {
      this._declarationScroll.scrollToTop();
      this._boardScroll.scrollToTop();
    }
  }

  /**
   * Empties the display but keeps `_info` and `_type`, so that a later update can fill it again.
   */
  clear(): void {
    this._setCountry(0);
    for (const label of [this._name, this._level, this._rank, this._members, this._leader]) {
      label.text = '';
    }
    this._declaration.text = '';
    this._board.text = '';
    this._icon.cropsIdName = null;
    this._icon.icon = null;
    // The feast forgets its corps here, so the next one shown is greeted even if it is the same.
    this._feast.show(null);
    this._showParts(false);
    this._declarationEdit.active = false;
    this._boardEdit.active = false;
  }

  // Display

  private _updateView(): void {
    const { _info: info } = this;
    // Placed before the check below, because the layout and the banner have to be right for a
    // corps without details as well.
    this._place();
    if (!info?.isLoaded) {
      this.clear();
      return;
    }
    this._showParts(true);
    this._setCountry(info.country_id);
    this._feast.show(info);
    this._name.text = info.crops_name;
    this._rank.text = info.world_rank;
    this._level.text = info.crops_level;
    this._members.text = `${info.current_num}/${info.max_num}`;
    this._leader.text = info.crops_leader_name;
    this._showDeclaration(info.declare_content);
    this._showBoard(info.board_content);
    this._icon.cropsIdName = info.crops_name;
    const icon = StaticData.instance.legionCfg.getLegionIconByLevel(info.crops_level);
    // A level may have no row or the value '0'; neither can be made into a path.
    if (icon && icon !== '0') {
      this._icon.icon = `${VexaPath.MODULES_UI}crops/${icon}`;
    }
    // The right alone is not enough: an officer looking at a foreign corps must not get the
    // buttons.
    const mayEdit = this.isOwn && corps().mayDo(CropsRightEnum.RIGHT_EDIT_DECLARATION);
    this._declarationEdit.active = mayEdit;
    this._boardEdit.active = mayEdit;
  }

  private _setCountry(id: number): void {
    const { name } = countryOf(id);
    // Badges are found by node name, so the children of this node have to be named like the
    // countries in the configuration.
    for (const badge of this._country.children) {
      badge.active = badge.name === name;
    }
  }

  /** Shows a text of other players; its only markup is colours. */
  private _showDeclaration(text: string): void {
    this._bubble.active = text !== '';
    // Escaping comes first. Done afterwards, it would also hit the markup that the outline adds.
    this._declaration.text = StringUtil.richOutLine(escapeAllButColors(text), PAPER);
  }

  private _showBoard(text: string): void {
    this._board.text = StringUtil.wrapOutline(escapeAllButColors(text));
  }

  private _showParts(isShown: boolean): void {
    this._heading.active = isShown;
    this._facts.active = isShown;
    // Loaded details do not suffice; in the board layout the declaration stays hidden.
    this._declarationNode.active = isShown && this._type === Kind.DECLARATION;
  }

  /** Picture of the banners: the corps' own in its hall, else that of its country. */
  private get _cloth(): string {
    if (this._type === Kind.BOARD) {
      return 'wu';
    }
    return this._info?.isLoaded ? countryOf(this._info.country_id).name : '';
  }

  /**
   * Runs on a change of type and on each update, since the places depend on the type and on the
   * player's membership. Membership in any corps counts, not just in the one shown: a member sees
   * the heading of a declaration at 602, others at 554.
   */
  private _place(): void {
    const isMember = corps().cropsState === CropsStateEnum.CROPS;
    const table = isMember ? OWN_TABLE : TABLE;
    const { flag, heading, facts, panel } = this._type === Kind.BOARD ? BOARD : table;
    const { x, y } = onPage(...flag);
    this._flag.node.setPosition(x, y);
    // Without a cloth the path stays empty instead of ending in a bare slash.
    this._flag.path = this._cloth && `ui/scenes/corps_list/flag/${this._cloth}`;
    this._heading.y = onPage(0, heading).y;
    this._facts.y = onPage(0, facts).y;
    this._panel.height = panel;
    // Uses the heading's position, so it must follow the line that sets it.
    this._panel.setPosition(onPage(MIDDLE, 0).x, this._heading.y);
  }

  // Editing

  onEditDeclaration(): void {
    const text = this._info?.declare_content ?? '';
    UIManager.instance.open(ViewModule.CROPS_NOTICE_VIEW, this._type, text, this._modifyDeclareMsg);
  }

  onEditBoard(): void {
    const text = this._info?.board_content ?? '';
    UIManager.instance.open(ViewModule.CROPS_NOTICE_VIEW, this._type, text, this._modifyBoard);
  }

  /**
   * An arrow function, because the notice view receives it as a bare callback and `this` would be
   * lost otherwise. The message is kept in the closure, as the answer is read for its result
   * alone.
   */
  private readonly _modifyDeclareMsg = (message: string): void => {
    ask(Protocol.C_2_S_DECLARE_MESSAGE, { message }, Protocol.S_2_C_DECLARE_MESSAGE, {
      onAnswer: ({ result }) => this._onAccepted(result, { declare_content: message }),
    });
  };

  private readonly _modifyBoard = (board_content: string): void => {
    ask(
      Protocol.C_2_S_UPDATE_BOARD_MESSAGE,
      { board_content },
      Protocol.S_2_C_UPDATE_BOARD_MESSAGE,
      {
        onAnswer: ({ result }) => this._onAccepted(result, { board_content }),
      },
    );
  };

  /** Takes the new text, since some servers only say that they have accepted it. */
  private _onAccepted(result: number, text: Partial<CropInfo>): void {
    // Read when the answer arrives, not when the request is sent; the player may have no corps
    // record by then.
    const { selfCropsInfo } = corps();
    if (result === 0 && selfCropsInfo) {
      // `Object.assign` changes the existing record and returns it. A view that holds this same
      // record, as after `showOwn`, therefore has the new text too.
      corps().selfCropsInfo = Object.assign(selfCropsInfo, text);
    }
  }
}

const corps = () => Account.get().role.crops;
