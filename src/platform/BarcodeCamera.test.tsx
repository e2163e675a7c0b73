import { render, screen, waitFor } from "@testing-library/react-native";
import { BarcodeCamera } from "./BarcodeCamera";

const mockOrders: string[] = [];
const mockPermission = { granted: true };

jest.mock("expo-camera", () => ({
  Camera: { requestCameraPermissionsAsync: async () => mockPermission },
  CameraView: class extends jest.requireActual("react").Component {
    pausePreview = () => mockOrders.push("pause");
    resumePreview = () => mockOrders.push("resume");
    componentDidMount = () => mockOrders.push("start");
    render = () => null;
  },
}));

const prompt = { title: "", message: "", button: "" };

it("resumes the camera only after a pause", async () => {
  const camera = (isPaused: boolean) => (
    <BarcodeCamera isPaused={isPaused} onRead={() => {}} permissionPrompt={prompt} onRefused={() => {}} />
  );
  await render(camera(false));
  await waitFor(() => expect(mockOrders).toEqual(["start"]));
  await screen.rerender(camera(true));
  await screen.rerender(camera(false));
  expect(mockOrders).toEqual(["start", "pause", "resume"]);
});

it("tells when it may not use the camera", async () => {
  mockPermission.granted = false;
  const onRefused = jest.fn();
  render(<BarcodeCamera isPaused={false} onRead={() => {}} permissionPrompt={prompt} onRefused={onRefused} />);
  await waitFor(() => expect(onRefused).toHaveBeenCalled());
});
