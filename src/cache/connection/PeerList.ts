import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { UrlConfig } from '@/core/config/UrlConfig';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_PeerLocalServerId } from '@/network/protocol/ProtocolPeer';

/** A server that plays together with others. */
export interface Peer {
  readonly serverId: string;
  readonly name: string;
  /** Host and port of its report service; the local server's is the game host alone. */
  readonly reportAddr: string;
}

/** Characters with which a report id from a chat could leave the report folder. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
const UNSAFE_ID = /\.\.|[?#\\\x00-\x1f\x7f]/;

/** The servers that the game server has announced, and where the reports of their battles lie. */
export class PeerList {
  private static _instance?: PeerList;

  static get(): PeerList {
    PeerList._instance ??= new PeerList();
    return PeerList._instance;
  }

  private _serverId = '';
  private _serverName = '';
  private _peerName = '';
  private readonly _peers = new Map<string, Peer>();

  private constructor() {
    const connection = Connection.get();
    connection.on(
      Protocol.S_2_C_PEER_STATE,
      ({ id, name, report_address }) => this._onPeerState(id, name, report_address),
      'PeerList_onPeerState',
    );
    connection.on(
      Protocol.S_2_C_PEER_LOCAL_SERVERID,
      (server) => this._onLocalPeer(server),
      'PeerList_onLocalPeer',
    );
  }

  get serverId(): string {
    return this._serverId;
  }

  get serverName(): string {
    return this._serverName;
  }

  get localServerName(): string {
    return this._serverName;
  }

  get peerName(): string {
    return this._peerName;
  }

  get(serverId: string): Peer | undefined {
    return this._peers.get(serverId);
  }

  /** Name of a server; its id while the name is unknown. */
  nameOf(serverId: string): string {
    return this.get(serverId)?.name || serverId;
  }

  /** Whether a record's server is the player's own: some give its id, some its name, and some nothing. */
  isLocal(server: string): boolean {
    return ['', '0', this.serverId, this.serverName, this.peerName].includes(server);
  }

  /** Links in the chat name the host alone, and the local server is known by its host alone. */
  getPeerByReportAddress(address: string): Peer | null {
    const peers = [...this._peers.values()];
    return (
      peers.find(({ reportAddr }) => reportAddr === address) ??
      peers.find(({ reportAddr }) => hostOf(reportAddr) === hostOf(address)) ??
      null
    );
  }

  getPeerServerUrl(serverId = ''): string {
    return this.get(serverId)?.reportAddr ?? '';
  }

  /** The address of a battle report, or "" when its server is unknown. */
  reportAddress(reportId: string, serverId = '', isChat = false): string {
    const peer = this._peerOrLocal(serverId);
    if (!peer || (isChat && UNSAFE_ID.test(reportId))) {
      return '';
    }
    return isChat
      ? `http://${hostOf(peer.reportAddr)}/BattleReport/${reportId}`
      : this.reportAddressAt(peer.reportAddr, reportId);
  }

  /** The address of a battle report on a report service, given by its host and port. */
  reportAddressAt(reportAddr: string, reportId: string): string {
    if (Account.get().server.isSsl) {
      return `${UrlConfig.getBattleSecureAddr()}${reportId}?host=${reportAddr}`;
    }
    return `http://${hostOf(reportAddr)}:5280/BattleReport/${reportId.slice(0, 6)}/${reportId}.bat`;
  }

  /** The page that shows a battle report to others, or "" when its server is unknown. */
  reportShareAddress(reportId: string, serverId = ''): string {
    const peer = this._peerOrLocal(serverId);
    if (!peer) {
      return '';
    }
    const query = `bid=${reportId}&version=${CommonConfig.GAME_VERSION}&host=${peer.reportAddr}`;
    return `${UrlConfig.getShareBattleReportAddr()}?${query}`;
  }

  private _peerOrLocal(serverId: string): Peer | undefined {
    return this.get(serverId === '' || serverId === '0' ? this._serverId : serverId);
  }

  private _onPeerState(serverId: string, name: string, reportAddr: string): void {
    console.log('PeerList _onPeerState', serverId, reportAddr);
    this._peers.set(serverId, { serverId, name, reportAddr });
  }

  /** The local server is one of the peers, with its reports on the game host. */
  private _onLocalPeer({ id, name, peer_name }: Protocol_S2C_PeerLocalServerId): void {
    this._serverId = id;
    this._serverName = name;
    this._peerName = peer_name;
    this._onPeerState(id, name, Account.get().server.host);
  }
}

function hostOf(reportAddr: string): string {
  return reportAddr.split(':')[0] ?? '';
}
