import { AppLoadingSliceActions } from "./AppLoadingReducer";
import { AppStore } from "./AppStore";

/** Blocks all touches until a task has ended. */
export async function whileLoading<Result>(task: () => Promise<Result>, showLoading = true): Promise<Result> {
  AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: true, showLoading }));
  try {
    return await task();
  } finally {
    AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: false }));
  }
}
