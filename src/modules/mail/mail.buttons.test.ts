/*
 * Checks that three buttons of the mailbox each send their request. Each row names a button, the
 * function that brings it on screen, and the message expected from a tap. openLinks builds on
 * openMail, since the menu needs an open mail with a link.
 */
import { findDeep, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { MailRecord } from '@/network/protocol/ProtocolMail';
import { pack } from '../../../practice/link/codec';

/** A mail with a reward lies open. */
const openMail =
  (content = '') =>
  async () => {
    const { node } = await openView(ViewModule.ALL_MAIL_VIEW);
    // The reward reads as kind 1, id 0, number 5; without one there would be nothing to draw.
    const record = pack(MailRecord, { ...new MailRecord(), id: 1, reward: '1,0,5', content });
    const rest = new DataBuffer(Uint8Array.from(record));
    server.answer(Protocol.S_2_C_MAIL_INFO, { data_len: record.length }, rest);
    server.answer(Protocol.S_2_C_MAIL_END, {});
    return node;
  };

/** Opens the menu for the links of a report. */
async function openLinks(): Promise<Node> {
  const mail = await openMail("<a href='event:6,s7,9'>…</a>")();
  tap(findDeep(mail, 'content_layout')!.find('view/content/content')!);
  return findDeep(mail, 'report_menu')!;
}

// Entries of the link menu are named by their index, so '0' is the first link.
testButtons([
  ['btn_get_reward', openMail(), 'C_2_S_MAIL_REWARD'],
  ['btn_one_key_get', openMail(), 'C_2_S_MAIL_DRAW_ALL_REWARD'],
  ['0', openLinks, 'C_2_S_NEWWORLD_ATTACK_PLAYER'],
]);
