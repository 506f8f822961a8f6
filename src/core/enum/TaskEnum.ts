/** Whether a target task is done. */
export enum TargetTaskEnum {
  NOT_COMPLETE = 0,
  COMPLETE = 1,
}

/** The reward of a chapter task. */
export enum NewTaskRewardEnum {
  NONE = -1,
  UNFINISHED = 0,
  FINISH = 1,
  RECEIVED = 2,
}

/** The rank of a chapter task in the list: what can be fetched comes first. */
export enum TaskSortEnum {
  NONE = -1,
  RECEIVED = 1,
  UNFINISHED = 2,
  FINISH = 3,
}

/** Texts that a finished chapter task leaves. */
export enum TaskTextEnum {
  NONE = 'none',
  SIMPLE_TEXT = 'SimpleText',
  HYPER_TEXT = 'HyperText',
}

/** Rows of the daily list. */
export enum DailyTypeEnum {
  CHALLENGE = 1,
  EXPLORE_SECRETS = 4,
  ANCIENT_BATTLE = 5,
  ELITE_INSTANCE = 6,
  TIGER_PRISON_PASS = 7,
  QUN_XIONG = 8,
  SMASH_JAR = 13,
  HOLY_BATTLE = 14,
}

/** Whether a main task is accepted. */
export enum TaskState {
  NOT_ACCEPT = 1,
  ACCEPT = 2,
}
