/*
 * Turns one record of a land's history into a row with a sign, a sentence and, if there was a
 * fight, a way to its report. updateData does all the filling and keeps the report's id and
 * address for onWatch, so it has to run before the row can be tapped. The sentence is built by
 * lineOf, which orders the two lords by who acted and gets their coloured names from nameOf.
 */
import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { UIItem } from '@/core/common/UIItem';
import { NewWorldNoticeStatus as Status } from '@/core/enum/NewWorldEnum';
import { Node, Picture, RichText, ref } from '@/engine';
import type { NationalWarOccupyResInfo } from '@/network/protocol/ProtocolNewWorld';
import { landsOnPage } from '@/static_data/resourceLands';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { NewWorldUtils } from '@/utils/NewWorldUtils';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';

/** Most telling sign for each kind of event. */
const SIGNS: Readonly<Record<number, string>> = {
  [Status.PLUNDER_SUC]: '袋',
  [Status.PLUNDER_FAIL]: '盾',
  [Status.OCCUPY]: '农田',
  [Status.FORCE_OCCUPY_SUC]: '征战',
  [Status.FORCE_OCCUPY_FAIL]: '盾',
  [Status.OCCUPY_END]: '收成',
};

/** Event on a land; the report of a fight can be opened. */
export class NewWorldNoticeItem extends UIItem {
  private _sign = ref(Picture, 'sign');
  private _line = ref(RichText, 'line');
  private _watch = ref(Node, 'watch');

  private _reportId = '';
  private _reportAdd = '';

  updateData(info: NationalWarOccupyResInfo, reportAdd: string): void {
    this._reportId = info.report_id;
    this._reportAdd = reportAdd;
    this._sign.path = `ui/sign/${SIGNS[info.status]}`;
    this._line.text = lineOf(info);
    this._watch.active = NewWorldUtils.hasReport(info.report_id);
  }

  onWatch(): void {
    Account.get().role.battle.showBattle(this._reportId, this._reportAdd);
  }
}

/** Text of an event, which names the acting lord first and the land's owner second. */
function lineOf(info: NationalWarOccupyResInfo): string {
  const { status, food, money, golden, index, ident } = info;
  const master = nameOf(info.master_name, info.master_server_name);
  const other = nameOf(info.player_name, info.player_server_name);
  // In these three cases the master acts; in the others, such as a plunder or a failed attempt to
  // take the land, the other lord does.
  const isByMaster = [Status.OCCUPY, Status.FORCE_OCCUPY_SUC, Status.OCCUPY_END].includes(status);
  const [doer, sufferer] = isByMaster ? [master, other] : [other, master];
  const land = landsOnPage(index).find((row) => row.ident === ident)?.name ?? '';
  const hasGold = status === Status.PLUNDER_SUC && golden > 0;
  // The order of the arguments is fixed by the texts: doer, sufferer, land, food, money, gold. The
  // gold is passed even when the text without ".gold" is chosen.
  return StringUtil.format(
    getText(`newWorld.land.notice${status}${hasGold ? '.gold' : ''}`),
    doer,
    sufferer,
    StringUtil.rich(land, INK.gold),
    ...[food, money, golden].map((amount) => StringUtil.rich(amount, INK.gain)),
  );
}

/** Name of a lord; the player's own is highlighted. */
function nameOf(name: string, server: string): string {
  // Names are made plain before the colour is added, so that "<" in a name is not read as markup
  // while the colour's own tags still work.
  return isPlayer(name, server)
    ? StringUtil.rich(plainText(name), INK.gain)
    : StringUtil.rich(plainText(nameWithServer(server, name)), INK.heading);
}
