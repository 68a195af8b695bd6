/** The places for raids, in their order. */
export const mapNames = ['沙漠小镇', '货运港口', '雪地基地', '废弃城区'] as const;
