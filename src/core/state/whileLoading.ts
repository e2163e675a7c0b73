import { AppLoadingSliceActions } from "./AppLoadingReducer";
import { AppStore } from "./AppStore";

/** Keeps touches away from the whole app until a task has ended. */
export async function whileLoading(task: () => Promise<unknown>, showLoading = true) {
  AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: true, showLoading }));
  try {
    await task();
  } finally {
    AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: false }));
  }
}
