import type { Game } from '../game/Game';
import { book, type Order } from './cashier';

/** What can be bought: prices in units of money, and their gold. */
const PACKAGES = { 6: 60, 30: 300, 68: 680, 128: 1280, 328: 3280, 648: 6480 };

/** The page on which players buy gold. An order counts as paid at once. */
export function payPage(game: Game, order: Order): string {
  const { username, serverId } = order;
  const account = game.accounts.find(username);
  if (!account?.seats.some((seat) => seat.serverId === serverId)) {
    return layOut('<p>找不到这名主公，请先进入游戏。</p>');
  }
  const gold = book(game, order);
  const choice = Object.entries(PACKAGES).map(
    ([price, worth]) => `<a href="?amount=${price}">${worth} 黄金<b>￥${price}</b></a>`,
  );
  return layOut(`<p>${gold > 0 ? `${gold} 黄金已到账` : '请选择金额'}</p>${choice.join('')}`);
}

/** The fields in an address such as "game/9/s/1". A name may hold an escaped "/". */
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
