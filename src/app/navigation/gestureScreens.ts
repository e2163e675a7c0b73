// Screens with swipes and pinches share a large library. Browsers fetch them together, when the first one opens.
export { NotificationsScreen } from "#/features/notifications/screens/NotificationsScreen/NotificationsScreen";
export { ImagesViewerScreen } from "#/ui/viewer/ImagesViewerScreen";
