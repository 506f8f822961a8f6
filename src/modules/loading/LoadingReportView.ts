import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { View } from '@/core/common/View';
import {
  BattleBallisticExtraEnum,
  BattleReportTypeEnum,
  BattleSkillExtraEnum,
  BattleSkillIconEnum,
} from '@/core/enum/BattleEnum';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LOAD_PATIENCE } from '@/core/manager/helpers/loadPatience';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { type AssetType, JsonAsset, ProgressBar, ref, SpriteAtlas, SpriteFrame } from '@/engine';
import { effectNameOf } from '@/modules/battle/effects';
import { StaticData } from '@/static_data/StaticData';
import BattleReport, { type BattleSide } from '@/utils/BattleReport';
import BattleReportGroup from '@/utils/BattleReportGroup';
import { BattleUtil } from '@/utils/BattleUtil';
import { warn } from '@/utils/warn';

const { LAUNCH, FLIGHT, HIT } = BattleBallisticExtraEnum;
const { LAUNCH_ICON, EFFECT_ICON, SHOT_ICON } = BattleSkillIconEnum;

/** Covers the screen until a battle can be played: fetches its reports or its pictures, then opens it. */
export class LoadingReportView extends View {
  private _bar = ref(ProgressBar, 'progress');

  private _reportType = BattleReportTypeEnum.SINGLE;
  private _reportId = '';
  private _url = '';
  private _isCompress = true;
  private _br: BattleReport | null = null;

  private _isStart = false;
  private _progress = 0;
  private _total = 0;
  private _isSmallFail = false;
  /** Counts the requests: what an earlier one still waits for no longer counts. */
  private _run = 0;

  override onLoad(): void {
    super.onLoad();
    this.viewType = ViewEnum.LOADING;
  }

  override start(): void {
    this._isStart = true;
    this._begin();
  }

  /**
   * @param url the report service; "" for that of the player's own server
   * @param br the report of a single battle, which is not fetched here
   */
  override init(
    report_type = BattleReportTypeEnum.SINGLE,
    report_id = '',
    url = '',
    is_compress = true,
    br: BattleReport | null = null,
  ): void {
    this._reportType = report_type;
    this._reportId = report_id;
    this._url = url;
    this._isCompress = is_compress;
    this._br = br;
    if (this._isStart) {
      this._begin();
    }
  }

  private _begin(): void {
    this._run++;
    this._progress = 0;
    this._total = 0;
    this._isSmallFail = false;
    this._bar.progress = 0;
    if (this._reportType === BattleReportTypeEnum.GROUP) {
      const path = BattleUtil.getBattlePath(this._reportId, this._url);
      const prepare = this._inThisRun((group?: BattleReportGroup) => this._loadMembers(group));
      BattleReportGroup.load(path, prepare, this._isCompress);
    } else {
      this._loadPictures(this._br);
    }
  }

  /**
   * Wraps a callback so that it runs only before the next request, and while the screen is open.
   */
  private _inThisRun<Value>(action: (value?: Value) => void): (value?: Value) => void {
    const run = this._run;
    return (value) => {
      if (run === this._run && this.isValid) {
        action(value);
      }
    };
  }

  // A battle of teams: the reports of their members

  private _loadMembers(group?: BattleReportGroup): void {
    // A report without battles counts as missing.
    if (!group || group.battleReportAry.length === 0) {
      this._fail('battle.download.error');
      return;
    }
    const open = () => UIManager.instance.show(ViewModule.BATTLE_GROUP_VIEW, null, null, group);
    const take = this._inThisRun((report?: BattleReport) => {
      this._isSmallFail ||= !report;
      group.pushReport(report);
      this._step(open);
    });
    this._total = group.battleReportAry.length;
    for (const { reportId } of group.battleReportAry) {
      BattleReport.load(BattleUtil.getBattlePath(reportId, this._url), take, false);
    }
  }

  // A battle of two sides: its pictures

  private _loadPictures(report: BattleReport | null): void {
    if (!report) {
      this._fail('battle.download.error');
      return;
    }
    if (report.version < BattleReport.MIN_VERSION) {
      this._fail('bug.other4');
      return;
    }
    const pictures = picturesOf(report);
    Account.get().role.battle.singleResMap = pictures;
    this._total = pictures.size;
    const open = () => UIManager.instance.show(ViewModule.BATTLE_VIEW, null, null, report);
    const step = this._inThisRun(() => this._step(open));
    // The battle can be seen without a picture that never comes.
    this.scheduleOnce(
      this._inThisRun(() => this._end(open)),
      LOAD_PATIENCE / 1000,
    );
    for (const [path, type] of pictures) {
      if (path.startsWith(VexaPath.BATTLE_ARMY)) {
        // Small, and needed together with the pictures: it says which of them make an action.
        ResManager.instance.preLoadAsset(path, JsonAsset);
      }
      ResManager.instance.preLoadAsset(path, type, () => step());
    }
  }

  private _step(open: () => void): void {
    this._progress++;
    this._bar.progress = this._progress / this._total;
    if (this._progress < this._total) {
      return;
    }
    if (this._isSmallFail) {
      this._fail('battle.download.error');
    } else {
      this._end(open);
    }
  }

  private _end(open: () => void): void {
    open();
    this.disposeSelf();
  }

  private _fail(key: string): void {
    warn(key);
    this.disposeSelf();
  }
}

/** Pictures of a battle, each once. */
function picturesOf(report: BattleReport): Map<string, AssetType> {
  const pictures = new Map<string, AssetType>();
  pictures.set(BattleUtil.getSingleBattleBgPath(report), SpriteFrame);
  for (const path of [...atlasesOf(report.atker), ...atlasesOf(report.defenser)]) {
    pictures.set(path, SpriteAtlas);
  }
  return pictures;
}

function atlasesOf({ battleUnits }: BattleSide): string[] {
  const { general, soldier } = StaticData.instance;
  return [...battleUnits.values()].flatMap(({ skillId, generalId, soldierId }) => {
    const ownSkill = generalId > 0 ? general.getGeneralById(generalId)?.skillId : 0;
    const file = soldierId > 0 ? soldier.getSoldierFileNameById(soldierId) : '';
    const army = file ? [VexaPath.BATTLE_ARMY + file] : [];
    return [...effectsOf(skillId), ...effectsOf(ownSkill ?? 0), ...army];
  });
}

function effectsOf(skillId: number): string[] {
  const skill = skillId > 0 ? StaticData.instance.skill.getSkillById(skillId) : null;
  const shot = effectNameOf(skill?.[SHOT_ICON]);
  const parts = shot.includes(BattleSkillExtraEnum.FULL) ? [''] : [LAUNCH, FLIGHT, HIT];
  return [
    effectNameOf(skill?.[LAUNCH_ICON]),
    effectNameOf(skill?.[EFFECT_ICON]),
    ...(shot ? parts.map((part) => shot + part) : []),
  ]
    .filter(Boolean)
    .map((name) => VexaPath.BATTLE_EFFECT + name);
}
