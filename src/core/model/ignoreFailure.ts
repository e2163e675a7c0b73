/** For what may fail without anybody missing it: `save().catch(ignoreFailure)`. */
export const ignoreFailure = () => {};
