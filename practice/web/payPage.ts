import type { Game } from '../game/Game';
import { book } from './cashier';

/** Packages of gold by price in units of money. */
const PACKAGES: Readonly<Record<number, string>> = {
  6: '60 黄金',
  30: '300 黄金',
  68: '680 黄金',
  128: '1280 黄金',
  328: '3280 黄金',
  648: '6480 黄金',
};

interface Visitor {
  readonly username: string;
  readonly serverId: string;
  /** Gift or pass to buy, with its price; without one the player chooses gold. */
  readonly lbid?: string | null;
  readonly price?: string | null;
}

/** Page for buying gold and gifts, on which a tap counts as paid. */
export function payPage(game: Game, visitor: Visitor, query: URLSearchParams): string {
  const { username, serverId, lbid: gift, price } = visitor;
  const account = game.accounts.find(username);
  if (!account?.seats.some((seat) => seat.serverId === serverId)) {
    return layOut('<p>找不到这名主公，请先进入游戏。</p>');
  }
  const offers = gift ? { [Number(price)]: '礼包' } : PACKAGES;
  const amount = Number(query.get('amount'));
  const isPaid =
    amount in offers && book(game, { username, serverId, amount, gift: gift ?? undefined }) > 0;
  const links = Object.entries(offers).map(([cost, ware]) => {
    const choice = new URLSearchParams(query);
    choice.set('amount', cost);
    return `<a href="?${choice}">${ware}<b>￥${cost}</b></a>`;
  });
  return layOut(`<p>${isPaid ? '购买成功，已到账' : '请确认金额'}</p>${links.join('')}`);
}

/** Fields in an address such as "game/9/s/1". A name may contain an escaped "/". */
export function readSegments(address: string): Record<string, string> {
  const pairs = address.matchAll(/([^/]+)\/([^/]+)/g);
  return Object.fromEntries([...pairs].map(([, name, value]) => [name, decodeURIComponent(value)]));
}

const layOut = (content: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>充值</title>
<style>
  body { max-width: 360px; margin: 40px auto; padding: 0 16px; background: #1d1210; color: #f0dcae;
    font: 18px serif; text-align: center }
  a { display: flex; justify-content: space-between; margin: 10px 0; padding: 12px 18px;
    border: 1px solid #9c7636; border-radius: 6px; background: #3a221b; color: inherit;
    text-decoration: none }
</style>
<h1>充值</h1>
${content}
</html>`;
