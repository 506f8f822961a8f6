import { type Answers, Protocol } from '@/network/protocol/Protocol';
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
}
