import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The jar game and its blows that cost nothing. */
export class Jar extends Model {
  /** The free blows left; unknown until the server has told. */
  hitCount: number | null = null;

  constructor() {
    super('Jar');
    this.hear(Protocol.S_2_C_PLAY_JAR_INFO, this._s2cLoadJarInfo);
  }

  private _s2cLoadJarInfo({ hitCount }: Answers['S_2_C_PLAY_JAR_INFO']): void {
    this.hitCount = hitCount;
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }
}
