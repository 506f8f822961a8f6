/*
 * Draws one place of the empire map from its static row and from what the server tells about it,
 * and turns a tap on it into the right view. The maker calls init with the row, sets the two
 * public hooks, places the node and then calls refresh. Refresh looks up the world data of the
 * place: without any it takes the path for unopened places, otherwise the one for the type.
 * Pictures are set in callbacks of loadFor, because the node takes its size from the frame.
 */
import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { VexaPath } from '@/config/VexaPath';
import type { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIItem } from '@/core/common/UIItem';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { RaidBattle } from '@/core/enum/CrossBattleEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Label, Node, ref, Sprite, SpriteFrame } from '@/engine';
import type { WorldData } from '@/network/protocol/ProtocolWorld';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { WorldObjectRow } from '@/static_data/WorldMapJson';
import { playAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { MapButton } from './MapButton';

export { WorldObjectType };

const { CITY, FARMLAND, SILVER, TOWER, RAID } = WorldObjectType;
/** Panels of a place, which open beside the map. */
export const PANELS = [ViewModule.WORLD_AREA_CITY, ViewModule.WORLD_AREA_RES] as const;
/**
 * Shrinks the pictures of cities, resource points and the tower; the raid keeps the full size of
 * its frame.
 */
const SCALE = 0.8;
/** The level of the main city from which on the raid can be seen. */
const RAID_LEVEL = 220;
const RAID_PICTURE = 'MapIcon/WorldIcon/a1225';
/**
 * Added to the position that the map gave the node, so the raid ends up 30 to the left of its row
 * and 70 below it.
 */
const RAID_OFFSET = { x: -30, y: -70 };

/** A city, a resource point or an entrance on the map of the empire. A tap opens it. */
export class WorldBuildItem extends UIItem {
  /** The name flags of cities by their country. */
  _flagIcons: readonly string[] = [];

  /** The map's own control, which tells a tap from the end of a drag. */
  scaleDrag: ScaleDrag | null = null;
  /** Hears when the panel of the place opens. */
  onChosen: (() => void) | null = null;

  private _buildBtn = ref(MapButton, 'btn');
  private _buildName = ref(Label, 'name_bg/name');
  private _nameBg = ref(Sprite, 'name_bg');
  private _ring = ref(Animator, 'ring');
  private _exAnim = ref(Animator, 'ex_anim');
  private _flag = ref(Node, 'flag');
  private _flagText = ref(Label, 'flag/label');
  /**
   * Unset until init, so init has to come before refresh, the two getters and the first tap.
   */
  private _jsonData!: WorldObjectRow;

  get jsonData(): WorldObjectRow {
    return this._jsonData;
  }

  get id(): number {
    return this._jsonData.ident;
  }

  override init(row: WorldObjectRow): void {
    this._jsonData = row;
  }

  override onLoad(): void {
    super.onLoad();
    // The name sign takes taps as well as the picture, and both lead to the same handler.
    for (const { node } of [this._buildBtn, this._nameBg]) {
      node.on('touch-end', this._onTouch, this);
    }
  }

  /** Hides a locked place, and moves the raid to its position. Must be called only once. */
  refresh(): void {
    const { name, ident, type } = this._jsonData;
    const data = Account.get().role.world.getDataByID(ident);
    this._buildName.text = name;
    if (!data) {
      this._showUnopened(type);
    } else if (type === CITY) {
      this._showCity(data);
    } else if (type === FARMLAND || type === SILVER) {
      this._showTypePicture();
      this._flag.active = data.flag_len > 0;
      this._flagText.text = data.flag;
    }
  }

  private _showUnopened(type: WorldObjectType): void {
    // A tower stands on the map without any world data. The raid does so too, but from level 220
    // on: at 219 it falls through to the last branch, which hides the whole node.
    if (type === TOWER) {
      this._showTypePicture();
    } else if (type === RAID && this._cityLevel >= RAID_LEVEL) {
      this._showRaid();
    } else {
      this.node.active = false;
    }
  }

  private get _cityLevel(): number {
    return Account.get().role.mainCity.getBuildLevelById(BuildEnum.MAIN_CITY);
  }

  private _showCity({ world_area_id, countroy, can_move_in }: WorldData): void {
    const { initCountryType } = this._jsonData;
    // The country in the static row wins, and the server's word counts just for neutral cities. A
    // city whose row says SHU keeps that flag even if its data says WEI, while a neutral one with
    // WEI in its data shows the flag of WEI.
    const country = initCountryType === COUNTRY_TYPE.NEUTRAL ? countroy : initCountryType;
    this._showPicture(StaticData.instance.types.getCountryTypeById(country)?.icon);
    showAsyncImage(this._nameBg, this._flagIcons[country] ?? '');
    // Asked first, because the player's own city may also have can_move_in set and must still get
    // its own ring. A city that meets neither condition starts no ring at all.
    if (world_area_id === Account.get().role.worldAreaId) {
      this._play(this._ring, 'world/self_ring');
    } else if (can_move_in) {
      this._play(this._ring, 'world/ring');
    }
  }

  private _showTypePicture(): void {
    const { types } = StaticData.instance;
    this._showPicture(types.getTypesByKeyAndIdent('WorldObject', this._jsonData.type)?.icon);
  }

  /**
   * The default covers a type without a static row, whose icon is undefined. One icon stands for
   * two files, with _1 for the button at rest and _2 for the pressed one.
   */
  private _showPicture(icon = ''): void {
    const path = picturePath(icon);
    const { _buildBtn: button } = this;
    loadFor(button, `${path}_1`, SpriteFrame, (frame) => {
      button.normalPicture = frame;
      button.node.scale = SCALE;
      const { width, height } = frame.originalSize;
      // With a frame of 100 by 50 the node gets a size of 80 by 40, beside its scale of 0.8.
      button.node.setSize(width * SCALE, height * SCALE);
    });
    loadFor(button, `${path}_2`, SpriteFrame, (frame) => {
      button.pressedPicture = frame;
    });
  }

  private _showRaid(): void {
    const { node, _buildBtn: button } = this;
    loadFor(button, VexaPath.IMAGES_UI + RAID_PICTURE, SpriteFrame, (frame) => {
      button.normalPicture = frame;
      const { width, height } = frame.originalSize;
      button.node.setSize(width, height);
      node.setSize(width, height);
      // The shift is relative to where the node stands, so from (100, 200) it goes to (70, 130),
      // and a second run would move it on to (40, 60).
      node.setPosition(node.x + RAID_OFFSET.x, node.y + RAID_OFFSET.y);
    });
    this._ring.node.zIndex = 1;
    // Its light calls only while the raid can be entered.
    const isOpen = CrossBattle.instance.canEnterBattle(RaidBattle.SHAN_YUE, false);
    // Opacity hides the ring here, so its node stays active and the animation below can be started
    // in both cases.
    this._ring.node.opacity = isOpen ? 255 : 0;
    this._exAnim.node.zIndex = 2;
    this._play(this._ring, 'world/warrior_ring');
    this._play(this._exAnim, 'world/warrior');
  }

  private _play(animator: Animator, name: string): void {
    playAsyncAni(animator, VexaPath.ANIMATION + name);
  }

  // Opening

  private _onTouch(): void {
    // The end of a drag also arrives as a touch-end, and without this check it would open the
    // place under the finger. An item that was given no scaleDrag takes every touch as a tap.
    if (this.scaleDrag && this.scaleDrag.state !== InteractionStateEnum.NORMAL) {
      return;
    }
    const row = this._jsonData;
    switch (row.type) {
      case CITY:
        this._openPanel(ViewModule.WORLD_AREA_CITY, row);
        break;
      case FARMLAND:
      case SILVER:
        this._openPanel(ViewModule.WORLD_AREA_RES, row);
        break;
      case TOWER:
        Account.get().role.knightTower.enterKnightTower();
        break;
      case RAID:
        if (CrossBattle.instance.canEnterBattle(RaidBattle.SHAN_YUE)) {
          UIManager.instance.open(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
        }
    }
  }

  /** The map beside a panel stays free, so that of another place may be open. */
  private _openPanel(panel: (typeof PANELS)[number], row: WorldObjectRow): void {
    // Both panels are hidden before the new one opens; in the reverse order the loop would close
    // the panel just opened. The hook is called last, and the map uses it to move its mark and
    // slide the place into view. Tower and raid don't come through here, so they leave the mark
    // alone.
    for (const open of PANELS) {
      UIManager.instance.hide(open);
    }
    UIManager.instance.open(panel, row);
    this.onChosen?.();
  }
}
