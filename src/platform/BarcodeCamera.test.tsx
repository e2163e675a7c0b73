import { render, screen, waitFor } from "@testing-library/react-native";
import { BarcodeCamera } from "./BarcodeCamera";

const mockOrders: string[] = [];

jest.mock("expo-camera", () => ({
  Camera: { requestCameraPermissionsAsync: async () => ({ granted: true }) },
  CameraView: class extends jest.requireActual("react").Component {
    pausePreview = () => mockOrders.push("pause");
    resumePreview = () => mockOrders.push("resume");
    componentDidMount = () => mockOrders.push("start");
    render = () => null;
  },
}));

it("resumes the camera only after a pause", async () => {
  const prompt = { title: "", message: "", button: "" };
  const camera = (isPaused: boolean) => (
    <BarcodeCamera isPaused={isPaused} onRead={() => {}} permissionPrompt={prompt} onRefused={() => {}} />
  );
  await render(camera(false));
  await waitFor(() => expect(mockOrders).toEqual(["start"]));
  await screen.rerender(camera(true));
  await screen.rerender(camera(false));
  expect(mockOrders).toEqual(["start", "pause", "resume"]);
});
