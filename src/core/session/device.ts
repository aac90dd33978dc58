interface Device {
  isIos: boolean;
  hasNotch: boolean;
  isMobile: boolean;
}

const MOBILE = /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i;

export const isPhone = (userAgent = navigator.userAgent) => MOBILE.test(userAgent);

export function detectDevice(): Device {
  const { userAgent, maxTouchPoints } = navigator;
  // Tablets of this maker present themselves as its desktop computers.
  const isTablet = /Macintosh/.test(userAgent) && maxTouchPoints > 1;
  const isIos = /iPhone|iPad|iPod/.test(userAgent) || isTablet;
  return { isIos, hasNotch: isIos && topInset() > 20, isMobile: isPhone(userAgent) || isTablet };
}

/** The height in pixels that the display cut-out takes from the page. */
function topInset() {
  const probe = document.createElement("div");
  probe.style.cssText = "position:fixed;padding-top:env(safe-area-inset-top)";
  document.documentElement.append(probe);
  const height = Number.parseFloat(getComputedStyle(probe).paddingTop) || 0;
  probe.remove();
  return height;
}
