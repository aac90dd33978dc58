/** Calls back once nothing has arrived from the network for a while; the returned function prevents it. */
export function whenQuiet(callback: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      stop();
      callback();
    }, 2000);
  };
  const arrivals = new PerformanceObserver(wait);
  const stop = () => {
    clearTimeout(timer);
    arrivals.disconnect();
  };
  arrivals.observe({ type: "resource" });
  wait();
  return stop;
}
