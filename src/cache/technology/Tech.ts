import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { TechInfo } from './TechInfo';

/** Technologies of the player; the server always sends all of them. */
export class Tech extends Model {
  constructor() {
    super('Tech');
    this.hear(Protocol.S_2_C_TECHNOLOGY_LOAD, this._onLoad);
  }

  private _onLoad({ techs }: Answers['S_2_C_TECHNOLOGY_LOAD']): void {
    const infos = new Map(techs.map(({ id, level }) => [id, new TechInfo(id, level)]));
    EventCenter.instance.emit(EventEnum.TECH_LOAD_FINISH, infos);
  }
}
