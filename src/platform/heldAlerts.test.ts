import { holdAlerts, holdable, releaseAlerts } from "./heldAlerts";

it("a question that Android closed for another dialog, over the prompt for the code, is asked again", () => {
  const open = jest.fn();
  const onDismiss = jest.fn();
  holdable(open).show("Delete?", undefined, [], { onDismiss });
  const closeNewest = () => open.mock.lastCall?.[3].onDismiss();
  holdAlerts();
  closeNewest();
  expect(open).toHaveBeenCalledTimes(1);
  releaseAlerts(true);
  expect(open).toHaveBeenCalledTimes(2);
  expect(onDismiss).not.toHaveBeenCalled();
  closeNewest();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
