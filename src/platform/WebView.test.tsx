import { fireEvent, render, waitFor } from "@testing-library/react-native";
import { startBackend } from "@/../backends/testing";
import { WebView } from "@/platform/WebView";

test("a screen's test gets real pages, and may speak for them", async () => {
  const backend = await startBackend();
  const asked: Array<string> = [];
  const onLoadEnd = jest.fn();
  const onMessage = jest.fn();
  const view = render(
    <WebView
      testID="page"
      source={{ uri: `${backend.url}/login?authLevel=SpidL2&entityID=posteid` }}
      onShouldStartLoadWithRequest={({ url }) => asked.push(new URL(url).pathname) > 0}
      onLoadEnd={({ title }) => onLoadEnd(title)}
      onMessage={onMessage}
    />
  );
  await waitFor(() => expect(onLoadEnd).toHaveBeenCalledWith("Entra con Poste ID"));
  expect(asked).toContain("/idp/posteid");
  fireEvent(view.getByTestId("page"), "message", "text");
  expect(onMessage).toHaveBeenCalledWith("text");
  await backend.close();
});
