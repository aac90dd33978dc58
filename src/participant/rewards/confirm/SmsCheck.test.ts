/*
 * Checks the resend countdown and the automatic confirmation of SmsCheck with fake timers and
 * without a real SMS. The shared start function sends one SMS through a spy and hands out the
 * callbacks that SmsCheck gave to it, so each test decides when the phone answers.
 */
import { AppStore } from "@trevon/core";
import { afterEach, expect, test, vi } from "vitest";
import { SmsCheck } from "./SmsCheck";

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

function start() {
  vi.useFakeTimers();
  const sendSms = vi.spyOn(AppStore, "sendSms").mockImplementation(() => {});
  // Accepts any code at once: calling back without a reason means success.
  vi.spyOn(AppStore, "confirmCode").mockImplementation((_, onChecked) => onChecked());
  const onConfirmed = vi.fn();
  const sms = new SmsCheck("11987654321", onConfirmed);
  sms.send();
  const [mobile, onSent, onRead] = sendSms.mock.calls[0]!;
  return { sms, onConfirmed, mobile, onSent, onRead };
}

test("another SMS has to wait two minutes, unless none was sent", () => {
  const { sms, mobile } = start();
  // After 119 of the 120 seconds one is left. Five seconds more must neither count below 0 nor
  // leave the interval running.
  vi.advanceTimersByTime(119_000);
  expect([mobile, sms.secondsLeft]).toEqual(["+5511987654321", 1]);
  vi.advanceTimersByTime(5000);
  expect([sms.secondsLeft, vi.getTimerCount()]).toEqual([0, 0]);

  vi.mocked(AppStore.sendSms).mockImplementation((_, onSent) => onSent("ERROR"));
  sms.send();
  expect([sms.secondsLeft, sms.error]).toEqual([0, "Não foi possível enviar o SMS. Tente novamente."]);
});

test.each([
  [false, 1],
  [true, 0],
])("a code that the phone reads confirms by itself; after giving up (%s) it does not", (givesUp, times) => {
  const { sms, onRead, onConfirmed } = start();
  if (givesUp) sms.stop();
  onRead?.("123456");
  expect([onConfirmed.mock.calls.length, vi.getTimerCount()]).toEqual([times, 0]);
});
