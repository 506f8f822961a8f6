import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';

const OWNER = 'afterBattle';

/** Does something once the battle that is being opened has been closed. */
export function afterBattle(task: () => void): void {
  const onExit = () => {
    forgetAfterBattle();
    task();
  };
  forgetAfterBattle = () => EventCenter.instance.off(EventEnum.BATTLE_SINGLE_EXIT, onExit, OWNER);
  EventCenter.instance.on(EventEnum.BATTLE_SINGLE_EXIT, onExit, OWNER);
}

/** The player goes elsewhere from the battle. */
export let forgetAfterBattle = (): void => {};
