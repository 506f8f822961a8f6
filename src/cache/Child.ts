import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { Model } from './Model';

/** The children and their school. */
export class Child extends Model {
  childDataArr: Answers['S_2_C_GENERAL_SCHOOL_CHILDREN_INFO']['childs'] = [];

  constructor() {
    super('Child');
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, ({ childs }) => {
      this.childDataArr = childs;
    });
  }

  /** The child who has become that general. */
  getChildDataByGeneralId(generalId: number) {
    return this.childDataArr.find((child) => child.generalId === generalId);
  }

  /** What a confidant of that dear level adds to the general before her. */
  getFormationValueStr(dearLv: number, addRate: number): string {
    if (dearLv > StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      return getText('wifeandson.arrive100');
    }
    return `+${Number((dearLv * addRate).toFixed(2))}%`;
  }
}
