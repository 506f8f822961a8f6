import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The jar game and its blows that cost nothing. */
export class Jar extends Model {
  private _hitCount: number | null = null;

  constructor() {
    super('Jar');
    this.hear(Protocol.S_2_C_PLAY_JAR_INFO, this._s2cLoadJarInfo);
  }

  /** The free blows left; unknown until the server has told. */
  get hitCount(): number | null {
    return this._hitCount;
  }

  private _s2cLoadJarInfo({ hitCount }: Answers['S_2_C_PLAY_JAR_INFO']): void {
    this._hitCount = hitCount;
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }
}
