import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { CampaignNpcStateEnum, CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { ImageSetNameEnum } from '@/static_data/ImgConfig';
import { StaticData } from '@/static_data/StaticData';
import type { TroopView } from './TroopView';

const { PASS, PLAYING } = CampaignNpcStateEnum;
const { ACTIVITY, SKILL_ACTIVITY, ELITE, SHI_BING } = CampaignTypeEnum;
/** Enemies who fight before their camps; all others defend theirs. */
const FIELD_TROOPS: readonly NpcTypeEnum[] = [
  NpcTypeEnum.NORMAL,
  NpcTypeEnum.ELITE,
  NpcTypeEnum.GENERAL,
];

/** First picture of the three states of each elite camp; the one before it is the usual camp. */
const ELITE_KINDS: Readonly<Record<string, number>> = { '9001': 0, '9002': 3 };
/** Enemies of activities, by the ids that their maps use. */
const ACTIVITY_ELITES: Readonly<Record<string, number>> = { '7031': 3, '7032': 6 };
const ACTIVITY_TROOPS: Readonly<Record<string, number>> = { '7033': 4, '7034': 2, '7035': 0 };
const USUAL_TROOP = 4;

/** Pictures of camps by the kind of chapter and the player's progress. */
export class TroopPictures extends UIItem {
  _troopIcons: readonly string[] = [];
  /** The gates of the eight troops: held, and taken. */
  _shibingIcons: readonly string[] = [];
  _eliteIcons: readonly string[] = [];
  /** A camp that the player has taken. */
  _takenIcon = '';

  /** None for those who stand on the road with their soldiers. */
  pictureOf({ state, template }: TroopView, chapterType: CampaignTypeEnum): string | null {
    const type = Number(template?.type);
    const icon = template?.dieIconId ?? '';
    if (chapterType === ELITE) {
      const kind = ELITE_KINDS[icon];
      return this._eliteIcons[kind === undefined ? 0 : kind + state];
    }
    if (chapterType === SHI_BING) {
      return this._shibingIcons[state === PASS ? 1 : 0];
    }
    if (state === PASS && type !== NpcTypeEnum.HIDE) {
      return this._takenIcon;
    }
    if (state === PLAYING && FIELD_TROOPS.includes(type)) {
      return null;
    }
    if (chapterType === ACTIVITY || chapterType === SKILL_ACTIVITY) {
      return this._getActivityTroopIcon(icon);
    }
    const name = StaticData.instance.imgConfig.getIconRealName(type, ImageSetNameEnum.CAMPAIGN);
    return `${VexaPath.MODULES_UI}campaign/${name}`;
  }

  private _getActivityTroopIcon(icon: string): string {
    const elite = ACTIVITY_ELITES[icon];
    return elite === undefined
      ? this._troopIcons[ACTIVITY_TROOPS[icon] ?? USUAL_TROOP]
      : this._eliteIcons[elite];
  }
}
