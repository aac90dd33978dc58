import { RealmStore, UserStore, useRouter } from "@trevon/core";
import { observable, runInAction } from "mobx";
import { useLayoutEffect } from "react";
import { checklistsStore } from "stores";

/** A page leads to the prescribed first screen once, whoever logs in later. */
const page = observable({ isLed: false });

/** Sends the participant to the screen where they have to start; true while they are on their way there. */
export function useFirstScreen() {
  const router = useRouter();
  const target = findTarget(router.pathname);
  useLayoutEffect(() => {
    if (!target) return;
    runInAction(() => {
      page.isLed = true;
      router.replace(target);
    });
  }, [target, router]);
  return target !== null;
}

function findTarget(pathname: string) {
  const prescribed = [
    UserStore.logged?.seller?.store?.merchant?.firstScreen,
    RealmStore.customFlags.firstScreen,
    checklistsStore.checklistEnabled && "checklist",
  ];
  const first = !page.isLed && prescribed.find(Boolean);
  if (first) return `/${first}`;
  return UserStore.customFlags?.onlyAwards && pathname === "/" ? "/award-list" : null;
}
