import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_PlayJarInfo } from '@/network/protocol/ProtocolJar';
import { Model } from './Model';

/** The jar game. */
export class Jar extends Model {
  /** Blows left. */
  hitCount = 0;

  constructor() {
    super('Jar');
    this.hear(Protocol.S_2_C_PLAY_JAR_INFO, this._onJarInfo);
  }

  private _onJarInfo({ hitCount }: Protocol_S2C_PlayJarInfo): void {
    this.hitCount = hitCount;
  }
}
