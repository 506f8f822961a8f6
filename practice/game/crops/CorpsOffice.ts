import { ChatMsgType } from '@/core/enum/ChatEnum';
import type { CropsRightEnum as Right } from '@/core/enum/CropsEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsInfo } from '@/network/protocol/ProtocolCrops';
import { pack } from '../../link/codec';
import type { PracticeLink } from '../../link/PracticeLink';
import { rowsOf } from '../../tables';
import { tellAll } from '../chat/chatLines';
import { type Sayings, sayingOf } from '../chat/chatTexts';
import { later, pause } from '../chat/chatVoices';
import { draw } from '../dice';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { tellPower } from '../power';
import type { Corps, Member } from './Corps';
import { corpsOf } from './CorpsHall';
import type { CorpsLetter } from './corpsTexts';

type Send = PracticeLink['send'];

const posts = rowsOf<{ name: string; rights: string }>('Types', 'Position.0.Type');

interface LetterFacts {
  readonly post?: string;
  readonly area?: string;
  /** Link to a battle report, shown below the text. */
  readonly report?: string;
}

/** List of records, preceded by the offset of its end, counted from the message's first byte. */
export function listOf(records: readonly Buffer[]): Buffer {
  const list = Buffer.concat([Buffer.alloc(4), ...records]);
  list.writeUInt32LE(4 + list.length);
  return list;
}

/** Helpers that all corps features of a player share: his rights, and messages to members. */
export class CorpsOffice {
  constructor(
    private readonly _player: Player,
    private readonly _service: Service,
  ) {}

  get lords(): readonly Player[] {
    return this._service.lords();
  }

  get hall() {
    return corpsOf(this.lords);
  }

  get corps(): Corps | null {
    return this._player.corps;
  }

  get member(): Member | undefined {
    return this.corps?.find(this._player.id);
  }

  /** Corps of the player if his post has one of the rights; otherwise it sends him his standing. */
  corpsFor(...rights: readonly Right[]): Corps | null {
    const held = posts[this.member?.post ?? -1]?.rights.split(',') ?? [];
    if (rights.some((right) => held.includes(String(right)))) return this.corps;
    this.tellStanding();
    return null;
  }

  /** Sends a player his post and corps, and the fight power that he has with its technologies. */
  tellStanding(player = this._player): void {
    const { corps, info } = player;
    this.tell(player, (send) => {
      send(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, {
        crops_state: info.corps_stat,
        position_id: corps?.find(player.id)?.post ?? 0,
        crops_level: corps?.level ?? 0,
      });
      tellPower(player, send);
    });
  }

  /** Sends something to a player, unless he is simulated. */
  tell(player: Player, speak: (send: Send) => void): void {
    const send = this._reach(player);
    if (send) speak(send);
  }

  /** Sends something to all members who are not simulated. */
  tellMembers(corps: Corps, speak: (send: Send) => void): void {
    for (const { player } of corps.members) this.tell(player, speak);
  }

  tellEveryone(speak: (send: Send) => void): void {
    speak(this._service.send);
    for (const { player, send } of this._service.everyone()) {
      if (player !== this._player) speak(send);
    }
  }

  /** Whether a player is simulated. */
  isIdle(player: Player): boolean {
    return this.lords.includes(player);
  }

  /** Lets a simulated member say something to his corps about a player. */
  comment(corps: Corps, sayings: Sayings, you: Player): void {
    const idle = corps.members.filter(({ player }) => this.isIdle(player));
    const [speaker] = draw(idle, 1);
    if (!speaker) return;
    const post = posts[corps.find(you.id)?.post ?? 0].name;
    this.speak(speaker.player, sayingOf(sayings, speaker.player, { you: you.name, post }));
  }

  /** Posts a line of a player in the corps' chat, a little later. */
  speak(speaker: Player, text: string): void {
    later(pause(), () =>
      tellAll({ channel: ChatMsgType.CHAT_CROPS, speaker, text }, this._service),
    );
  }

  /** Sends a player a letter of the corps' leader about his post or a battle. */
  write(
    corps: Corps,
    reader: Player,
    letters: readonly CorpsLetter[],
    more: LetterFacts = {},
  ): void {
    const [letter] = draw(letters, 1);
    const facts: Record<string, string> = { you: reader.name, corps: corps.name, ...more };
    const fill = (text: string) => text.replace(/\{(\w+)\}/g, (_, fact) => facts[fact] ?? '');
    reader.mailbox.post({
      // Letters of players hold no links.
      type: more.report ? MAIL_TYPE.MAIL_TYPE_BATTLE : MAIL_TYPE.MAIL_TYPE_PLAYER,
      sender: corps.leader?.name,
      title: fill(letter.title),
      content: fill(letter.text) + (more.report ?? ''),
    });
  }

  /** Sends all members the state of a technology after a gift, and their fight power with it. */
  tellStudy(corps: Corps, tech_id: number, giver: Player): void {
    const { level: tech_level, progress: contribute_cost } = corps.studies.get(tech_id)!;
    const answer = { tech_id, tech_level, contribute_cost, acc_id: giver.id };
    for (const { player } of corps.members) {
      this.tell(player, (send) => {
        send(Protocol.S_2_C_CONTRIBUTE, answer);
        tellPower(player, send);
      });
    }
  }

  /** Sends the details of some corps. */
  tellDetails(list: readonly Corps[], send: Send): void {
    const records = list.map((corps) =>
      pack(CropsInfo, {
        crops_id: corps.id,
        crops_leader_name: corps.leader?.name ?? '',
        crops_level: corps.level,
        country_id: corps.country,
        world_rank: this.hall.rankOf(corps),
        current_num: corps.members.length,
        max_num: corps.room,
        declare_content: corps.declaration,
        board_content: corps.board,
      }),
    );
    send(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE_BEGIN, {});
    send(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE, {}, listOf(records));
    send(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE_END, {});
  }

  private _reach(player: Player): Send | undefined {
    if (player === this._player) return this._service.send;
    return this._service.everyone().find((seat) => seat.player === player)?.send;
  }
}
