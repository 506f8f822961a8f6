import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { warn } from '@/utils/warn';

/** For requests whose answer has a result: the player reads of a refusal. */
export const toldByResult = {
  onAnswer: ({ res }: { res: number }) => {
    if (res !== ServerRetEnum.SUCCESS) {
      warn('activity.refused');
    }
  },
};
