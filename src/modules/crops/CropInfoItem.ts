/*
 * Fills one row of the member list from a member's record. Until the details are loaded, the row
 * shows the name and the rank and leaves the other texts blank. The post picks the picture, its
 * title and, through `QUALITIES`, the colour.
 */
import type { CropMemberInfo } from '@/cache/crops/CropMemberInfo';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { timeSince } from '@/modules/arena/relativeTime';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { inShort } from '@/utils/inShort';
import { CropsRow } from './CropsRow';

/** Quality that colours each post, from the leader down. */
const QUALITIES = [7, 6, 6, 5, 4, 3, 2, 1] as const;

/** List row of a member; his clothes show his post. */
export class CropInfoItem extends CropsRow<CropMemberInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_INFO;
  protected readonly _aside = ref(Label, 'locationLb');

  private _facts = ref(Node, 'positionIcon');
  private _quality = ref(KitSprite, 'positionIcon/quality');
  private _head = ref(Picture, 'positionIcon/icon');
  private _post = ref(Label, 'positionLb');
  private _name = ref(Label, 'nameLb');
  private _level = ref(Label, 'lvLb');
  private _contribution = ref(Label, 'contributionLb');
  private _rank = ref(Label, 'contributionRankLb');
  private _online = ref(Node, 'onlineNode');
  private _offline = ref(Label, 'offlineLb');

  protected _show(member: CropMemberInfo): void {
    const { isLoaded, position_id: post, last_log_off_time: since } = member;
    const { types, worldMap } = StaticData.instance;
    // The post is the index: 0 gives 7, 3 gives 5, and an id beyond the list gives 1.
    const quality = QUALITIES[post] ?? 1;
    // Hides the quality and the head as well, which lie below this node, so their values for an
    // unloaded record are not seen.
    this._facts.active = isLoaded;
    this._quality.part = `ui/kit/cells/${quality}`;
    this._head.path = `ui/scenes/corps/post/${post}`;
    this._post.text = isLoaded ? (types.getPositionTypeById(post)?.name ?? '') : '';
    this._post.node.color = QUALITY_INK[quality];
    this._name.text = member.name;
    this._level.text = isLoaded ? member.level : '';
    this._contribution.text = isLoaded ? inShort(member.contribute, 1) : '';
    this._showRank(this._rank, member.rank);
    this._aside.text = isLoaded
      ? worldMap.getWorldName(member.province_id) + member.area_zone_index
      : '';
    // A log-off time of 0 means online. `isLoaded` is tested for both states, so a record without
    // details shows neither.
    this._online.active = isLoaded && since === 0;
    this._offline.text = isLoaded && since > 0 ? timeSince(since) : '';
  }
}
